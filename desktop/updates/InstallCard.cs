using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Drawing;
using System.IO;
using System.Text;
using System.Web.Script.Serialization;
using System.Windows.Forms;

// Stands where the application's window was while the installer replaces the application, which can't show anything
// then. It only measures; what is drawn, and how far the bar is, stands in install.html beside the program. Windows
// brings the compiler for this file (C# 5) and everything that it uses.
static class InstallCard
{
    const double LongestSeconds = 180;

    // The one argument is a record as the Base64 text of its JSON.
    [STAThread]
    static void Main(string[] arguments)
    {
        try
        {
            string json = Encoding.UTF8.GetString(Convert.FromBase64String(arguments[0]));
            Application.Run(Window(json, new JavaScriptSerializer().Deserialize<Dictionary<string, object>>(json)));
        }
        catch (Exception)
        {
            // The installation goes on without a card.
        }
    }

    static Form Window(string json, Dictionary<string, object> record)
    {
        Form form = new Form();
        form.Text = "TAVRO";
        form.FormBorderStyle = FormBorderStyle.None;
        form.StartPosition = FormStartPosition.Manual;
        form.Location = new Point(Convert.ToInt32(record["x"]), Convert.ToInt32(record["y"]));
        form.ClientSize = new Size(Convert.ToInt32(record["w"]), Convert.ToInt32(record["h"]));
        form.BackColor = Color.FromArgb(10, 13, 18);
        form.TopMost = true;
        form.ShowInTaskbar = true;
        try
        {
            form.Icon = Icon.FromHandle(new Bitmap(Convert.ToString(record["icon"])).GetHicon());
        }
        catch (Exception)
        {
            // Then it has the usual one.
        }

        bool drawn = false;
        WebBrowser page = new WebBrowser();
        // Beside the window until it is drawn: an empty page would be white, and a hidden one never loads.
        page.Size = form.ClientSize;
        page.Left = page.Width;
        page.ScrollBarsEnabled = false;
        page.ScriptErrorsSuppressed = true;
        page.IsWebBrowserContextMenuEnabled = false;
        page.WebBrowserShortcutsEnabled = false;
        page.AllowWebBrowserDrop = false;
        page.DocumentCompleted += delegate
        {
            page.Document.InvokeScript("start", new object[] { json });
            page.Left = 0;
            drawn = true;
        };
        form.Controls.Add(page);

        string folder = Convert.ToString(record["folder"]);
        DateTime started = DateTime.Now;
        Timer timer = new Timer();
        timer.Interval = 400;
        timer.Tick += delegate
        {
            double seconds = (DateTime.Now - started).TotalSeconds;
            bool over = drawn && MayClose(page, seconds, SizeOf(folder), RunsSince(started));
            if (over || seconds > LongestSeconds) form.Close();
        };
        form.Shown += delegate
        {
            started = DateTime.Now;
            timer.Start();
            page.Navigate(Path.Combine(AppDomain.CurrentDomain.BaseDirectory, "install.html"));
        };
        return form;
    }

    static bool MayClose(WebBrowser page, double seconds, double size, bool newVersionRuns)
    {
        try
        {
            return true.Equals(page.Document.InvokeScript("tick", new object[] { seconds, size, newVersionRuns }));
        }
        catch (Exception)
        {
            return false;
        }
    }

    // Files come and go meanwhile: what can't be read counts nothing.
    static double SizeOf(string folder)
    {
        double size = 0;
        try
        {
            foreach (string file in Directory.GetFiles(folder))
            {
                try { size += new FileInfo(file).Length; } catch (Exception) { }
            }
            foreach (string inner in Directory.GetDirectories(folder)) size += SizeOf(inner);
        }
        catch (Exception)
        {
        }
        return size;
    }

    static bool RunsSince(DateTime time)
    {
        foreach (Process process in Process.GetProcessesByName("TAVRO"))
        {
            try { if (process.StartTime > time) return true; } catch (Exception) { }
        }
        return false;
    }
}

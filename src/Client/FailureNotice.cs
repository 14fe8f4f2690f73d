using System.ComponentModel;
using System.Runtime.InteropServices;
using Engine;
using Engine.Desktop;

namespace Client;

/// <summary>
/// Says why the program ends: on the error output and, to a player on Windows who has started it without a terminal, in a
/// message box.
/// </summary>
internal static partial class FailureNotice
{
    private const uint ErrorIcon = 0x10;
    private const uint InForeground = 0x10000;

    public static void Show(Exception error, bool isUnattended)
    {
        var message = error is FormatException ? $"{error.Message}\n{Options.Usage}" : error.Message;
        Console.Error.WriteLine(message);
        ShowBox(Explain(error), message, isUnattended);
    }

    /// <summary>Shows only the box, because the exception has been printed or .NET does it.</summary>
    public static void ShowCrash(string message, string? report, bool isUnattended) =>
        ShowBox("游戏遇到问题，需要关闭。", $"{message}\n\n{report}", isUnattended);

    /// <summary>Returns what the error means to the player.</summary>
    private static string Explain(Exception error) => error switch
    {
        FormatException => "启动参数有误。",
        DesktopException => "无法打开游戏窗口，请安装或更新显卡驱动程序。",
        // One of the game's programs, a library or the content isn't there.
        Win32Exception or DllNotFoundException => "游戏文件不完整，请重新安装。",
        FileNotFoundException or DirectoryNotFoundException when Directory.Exists(Folders.Writable) => "游戏文件不完整，请重新安装。",
        _ => "无法保存游戏数据，请检查磁盘空间和文件夹的权限。",
    };

    private static void ShowBox(string explanation, string message, bool isUnattended)
    {
        if (OperatingSystem.IsWindows() && !isUnattended && !Terminal.ShowsErrors)
            MessageBoxW(0, $"{Translate(explanation)}\n\n{message}", Startup.Title, ErrorIcon | InForeground);
    }

    private static string Translate(string text)
    {
        try
        {
            return new LauncherTexts(SafeFile.ReadText(Path.Combine(GameContent.Packaged, "lang.json"))).get(text);
        }
        catch (Exception)
        {
            // The same fault may have ended the program.
            return text;
        }
    }

    [LibraryImport("user32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint type);
}

namespace Client;

internal static class Program
{
    /// <summary>Windows asks for an STA thread wherever a window is opened; input methods and the clipboard rely on it.</summary>
    [STAThread]
    private static int Main(string[] args) => Startup.Run(args);
}

using LocalServer.Game;
using LocalServer.Web;

namespace LocalServer;

/// <summary>
/// Everything that the client needs from outside, for one machine: configuration, patches and word checks by web
/// request, and the game itself over connections that its owner advances with <see cref="Step"/>.
/// </summary>
public sealed class Server : IDisposable
{
    /// <summary>Begins the line of the program's output that ends with the address for validators.</summary>
    public const string ValidatorNotice = "Validators connect to ";

    public Server(ServerOptions? options = null)
    {
        options ??= new ServerOptions();
        Web = new WebServer(options.Port);
        Game = new GameServer(options);
        Web.Handle("/patchconfig", new Configuration(Web.Address, Game.Address, options.Channel).Send);
        Web.Handle("/webconfig", new WebFlags(() => Game.IsClosed).Send);
        Web.Handle("/announcements", Announcements.Send);
        Web.Handle(Pictures.Folder, Pictures.Send);
        Web.Handle("/guide", Announcements.SendGuide);
        Web.Handle("/guide/blocks", BlockGuide.SendBasic);
        Web.Handle("/guide/blocks/advanced", BlockGuide.SendAdvanced);
        Web.Handle("/wordlists/forbidden", WordLists.SendForbidden);
        Web.Handle("/wordlists/nonsense", WordLists.SendNonsense);
        Web.Handle("/patches/", PatchFiles.Send);
        Web.Handle("/words/", WordCheck.Send);
    }

    /// <summary>What a client needs to know to find all the rest.</summary>
    public string Address => Web.Address;

    public WebServer Web { get; }

    public GameServer Game { get; }

    /// <summary>Takes in new players and answers what they sent. Call it often, always on one thread.</summary>
    public void Step() => Game.Step();

    public void Dispose()
    {
        Web.Dispose();
        Game.Dispose();
    }
}

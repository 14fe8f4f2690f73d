using LocalServer.Game;
using LocalServer.Web;

namespace LocalServer;

/// <summary>
/// The stand-in for all of the client's services: configuration, patches and word checks over HTTP, and the game
/// server, which the owner advances with <see cref="Step"/>.
/// </summary>
public sealed class Server : IDisposable
{
    /// <summary>The prefix of the output line that gives the address for validators.</summary>
    public const string ValidatorNotice = "Validators connect to ";

    /// <summary>The prefix of the output line that says where damaged progress is kept.</summary>
    public const string DamageNotice = "The progress was damaged. It is kept in ";

    /// <summary>The prefix of the line after it that lists what is lost. Without this line, the server has begun anew.</summary>
    public const string LossNotice = "It was restored, except for: ";

    /// <summary>The prefix of the output line that gives the address for clients.</summary>
    public const string ReadyNotice = "Serving at ";

    /// <summary>The output line when battles can't be stored any more, such as on a full disk.</summary>
    public const string StorageNotice = "The progress can't be stored.";

    /// <summary>The output line once they can be stored again.</summary>
    public const string StorageRestoredNotice = "The progress can be stored again.";

    /// <summary>The exit code if another server is using the same progress.</summary>
    public const int InUseExitCode = 3;

    /// <summary>The exit code if the progress can't be opened for writing.</summary>
    public const int UnwritableExitCode = 4;

    public Server(ServerOptions? options = null)
    {
        options ??= new ServerOptions();
        Web = new WebServer(options.Port);
        Game = new GameServer(options);
        Web.Handle("/patchconfig", new Configuration(Web.Address, Game.Address, options.Channel).Send);
        Web.Handle("/webconfig", new WebFlags(() => Game.IsClosed).Send);
        Web.Handle("/announcements", new Announcements(options.Time).Send);
        Web.Handle(Pictures.Folder, Pictures.Send);
        Web.Handle("/guide", Announcements.SendGuide);
        Web.Handle("/guide/blocks", BlockGuide.SendBasic);
        Web.Handle("/guide/blocks/advanced", BlockGuide.SendAdvanced);
        Web.Handle("/publisher/licence", PublisherPages.SendLicence);
        Web.Handle("/publisher/privacy", PublisherPages.SendPrivacy);
        Web.Handle("/publisher/account", PublisherPages.SendAccount);
        Web.Handle("/publisher/service", PublisherPages.SendCustomerService);
        Web.Handle("/wordlists/forbidden", WordLists.SendForbidden);
        Web.Handle("/wordlists/nonsense", WordLists.SendNonsense);
        Web.Handle("/patches/", PatchFiles.Send);
        Web.Handle("/words/", WordCheck.Send);
    }

    /// <summary>The base URL, from which a client discovers all other addresses.</summary>
    public string Address => Web.Address;

    public WebServer Web { get; }

    public GameServer Game { get; }

    /// <summary>Accepts connections and handles their messages. Call it often, always on the same thread.</summary>
    public void Step() => Game.Step();

    public void Dispose()
    {
        Web.Dispose();
        Game.Dispose();
    }
}

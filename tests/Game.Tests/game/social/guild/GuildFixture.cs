using brav.ui;
using brav.vrk.guild;
using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.uidata.guild;
using LocalServer.Game;
using static ProtoC;

/// <summary>A player in the camp who qualifies for guilds, on the day of a guild battle.</summary>
public abstract class GuildFixture : SocialFixture
{
    protected const string NAME = "试灯会";
    protected const string GUILD = UIPaths.GUILD + "/";
    protected const string PAGES = GUILD + "Pages/";

    internal static readonly DateTimeOffset SATURDAY_NOON = new(2027, 1, 9, 12, 0, 0, TimeSpan.FromHours(8));

    protected GuildFixture()
    {
        server.Clock.Date = SATURDAY_NOON;
        enterCamp();
        arrange(TestPlayers.QualifyForGuilds);
        signInAgain();
    }

    protected static GuildControl guild => account.guildControl;

    protected static bool isOpen => UIModule.getInstance().getUIData<GuildUIData>() is { shown: true };

    protected static Node rowWith(string list, string label, string shown) =>
        node(list + "/View/Rows").Children.First(row => row.Active && row.Need<Label>(label).Text == shown);

    protected void signInAgain()
    {
        restartClient();
        fetchConfig();
        enterCamp();
        UIModule.getInstance().close(UIPaths.DIRECT_GIFT); // the offer for reaching the level
    }

    protected void found() => run(new CreateGuildCommand(NAME, "", icon: 0));

    protected ScriptedPeer addQualifiedPeer(string name)
    {
        var peer = addPeer(name);
        server.Transact(peer.Player.QualifyForGuilds);
        return peer;
    }

    /// <summary>Lets another player found the guild, and joins it.</summary>
    protected ScriptedPeer joinPeersGuild(POSITION_TYPE position = POSITION_TYPE.PT_ELITE)
    {
        var president = addQualifiedPeer("bob");
        president.Ask<P_SC_CreateGuild_Ack>(new P_CS_CreateGuild_Req { name = NAME, declaration = "" });
        arrange(player => server.FindGuild(NAME)!.Enrol(player.ToGuildUser(), position));
        run(new LoadSelfGuildDataCommand());
        return president;
    }

    protected void openGuild(string? tab = null)
    {
        open(UIPaths.GUILD);
        if (tab != null)
            press(GUILD + "Tabs/" + tab);
    }

    protected void closeRewards()
    {
        Assert.Equal(UIPaths.RAID_REWARD, UIModule.getInstance().getTop()!.Node.Name);
        UIModule.getInstance().close(UIPaths.RAID_REWARD);
        settle();
    }
}

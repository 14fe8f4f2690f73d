/*
 * Lets chat and friend tests act through the client's own screens while a scripted peer listens on
 * the server. A test calls meet first, then types and taps, and reads what the peer received with
 * awaitChat.
 */
using brav.conf;
using brav.ui;
using brav.vrk.battle.logic.net.command;
using Engine.Widgets;
using static ProtoC;

/// <summary>A player in the camp who may chat, and another one to talk to.</summary>
public abstract class SocialFixture : ClientFixture
{
    protected const string CHAT = UIPaths.BATTLE + "/Liantian_bg/Window/";
    protected const string FIELD = CHAT + "Bar/Input/Field";
    protected const string SEND = CHAT + "Bar/Input/Send";

    private const ushort CHAT_LEVEL = 10;

    protected ScriptedPeer meet(string name)
    {
        Assert.True(GMConfig.Instance.blockLoad()); // names the word service
        enterCamp();
        var peer = addPeer(name);
        // Raises the player, the peer and the client's own character data together, so that the
        // client and the server agree on the level.
        arrange(player => player.Detail.level = peer.Player.Detail.level = character.charData.level = CHAT_LEVEL);
        return peer;
    }

    protected void type(string path, string text)
    {
        var input = node(path).Need<TextInput>();
        input.IsSelected = true;
        input.Insert(text);
    }

    protected void openFriends()
    {
        run(new UpdateFriendCommand());
        runSeconds(0.3f);
    }

    protected void confirm()
    {
        tap(UIPaths.COMMIT + "/Tip/Button/Commit");
        settle();
    }

    /// <summary>The word service answers on another thread, which needs real time.</summary>
    protected ChatInfo awaitChat(ScriptedPeer peer)
    {
        // Gathers broadcasts over the polls until one arrives; Single then fails if that poll
        // brought more than one.
        List<P_SC_Chat_Brd> heard = [];
        runUntil(() =>
        {
            Thread.Sleep(2);
            heard.AddRange(peer.TakeAll<P_SC_Chat_Brd>());
            return heard.Count > 0;
        });
        settle();
        return Assert.Single(heard).info;
    }
}

using brav.ui;
using brav.vrk.battle.logic.net.command;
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
        fetchConfig(); // loads the address of the word service
        enterCamp();
        var peer = addPeer(name);
        arrange(player => player.Detail.level = peer.Player.Detail.level = character.charData.level = CHAT_LEVEL);
        return peer;
    }

    protected void openFriends()
    {
        run(new UpdateFriendCommand(openPanel: true));
        runSeconds(0.3f);
    }

    /// <summary>Returns the one chat message that the peer receives.</summary>
    protected ChatInfo awaitChat(ScriptedPeer peer)
    {
        var heard = peer.Await<P_SC_Chat_Brd>();
        settle();
        Assert.Empty(peer.TakeAll<P_SC_Chat_Brd>());
        return heard.info;
    }
}

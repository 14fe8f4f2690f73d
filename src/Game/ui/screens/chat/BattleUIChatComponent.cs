/*
 * Accepts the battle screen's chat calls without acting on them: the method bodies are empty,
 * isShown returns false even after show, and the class itself doesn't invoke onCloseUI, so a
 * caller can't rely on that callback to learn of a close.
 */
using Engine;
using game.ui.uidata.bag;

namespace game.ui.uidata.chat;

/// <summary>The battle screen's chat panel.</summary>
[Pending]
public sealed class BattleUIChatComponent
{
    public Action? onCloseUI;

    public BattleUIChatComponent(Node go) { }

    public bool isShown() => false;

    public void show(BattleUnit hero) { }

    public void hide() { }

    public void updateUI() { }

    public void updateWorldChatCost() { }

    public void receiveNewChatInfo(ChatInfo info) { }

    public void startPrivateChat(uint userID) { }

    public void startReportChat(ChatUser user, string content, int time) { }

    public void selectSlot(IUISlot? slot, Item? item, byte showTip) { }

    public void additem() { }

    public void finishAddBlackList() { }

    public void finishRemoveBlackList() { }

    public void onGuildForbidSpeakResult(int errorCode) { }
}

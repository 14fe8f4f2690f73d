using brav.vrk.battle.logic.expression;
using brav.vrk.battle.logic.expression.e;
using brav.vrk.battle.logic.framesynchr.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;
using game.ui.uidata.chat;
using static ProtoC.BattleUnit;

namespace game.ui.uidata.battle;

/// <summary>The battle screen's picker of what to show above the hero: a picture, a quick text or a text of the player's own.</summary>
public sealed class ExpressionUIComponent
{
    private const int EXPRESSION_OPTION_CNT = 18;
    private const int CONVENIENTTEXT_OPTION_CNT = 16;
    private const int NO_BUBBLE_TEXT = -1;

    private readonly Node m_gameObject;
    private readonly Tween m_tweener;
    private readonly FChatUI m_chat;
    private readonly List<(Label label, LangText phrase)> m_convenienttextOptions = [];

    public ExpressionUIComponent(Node go)
    {
        m_gameObject = go;
        var window = go.Need("w_bg/bg");
        m_tweener = window.Need<TweenScale>();
        m_chat = new FChatUI(window.Need("Chat")) { sendChatHandle = onSendChat };
        window.OnClick("CloseCollider", hide);
        window.OnClick("Close", hide);
        var pictures = window.Need("ExpressionArea/Scroll View/Grid");
        for (uint id = 0; id < EXPRESSION_OPTION_CNT; id++)
            bindPicture(pictures.Need($"Express ({id})"), ExpressionInfoReader.getInstance().getItem(id));
        var phrases = window.Need("ContextArea/Scroll View2/Grid");
        for (uint id = 0; id < CONVENIENTTEXT_OPTION_CNT; id++)
            bindPhrase(phrases.Need($"textbg ({id})"), ConvenienttextInfoReader.getInstance().getItem(id));
    }

    public bool isShown() => m_gameObject.Active;

    /// <param name="text">What the input holds at first.</param>
    public void show(string text)
    {
        if (LocalPlayer.hero is not { } hero)
            return;
        m_gameObject.Active = true;
        m_chat.changeChatType(CHAT_TYPE.NORMAL);
        m_chat.show(hero, text);
        m_tweener.replay();
        updateOptions();
    }

    public void hide()
    {
        if (isShown())
            m_chat.resetInput();
        m_gameObject.Active = false;
    }

    /// <summary>Shows the quick texts in the current language.</summary>
    public void updateOptions()
    {
        foreach (var (label, phrase) in m_convenienttextOptions)
            label.Text = phrase;
    }

    public void selectSlot(IUISlot? slot, Item? item, byte showTip) => m_chat.selectItem(slot, item, showTip);

    public void additem() => m_chat.addItem();

    private void bindPicture(Node option, ExpressionInfo? info)
    {
        option.Active = info != null;
        if (info == null)
            return;
        option.Need<Sprite>().SpriteName = info.name;
        option.OnClick("", () => sendPreset(ExpressionType.BET_PICTURE, info.name));
    }

    private void bindPhrase(Node option, ConvenienttextInfo? info)
    {
        option.Active = info != null;
        if (info == null)
            return;
        m_convenienttextOptions.Add((option.Need<Label>("Label"), info.text));
        option.OnClick("", () => sendPreset(ExpressionType.BET_CONVENIENT, info.text!));
    }

    private void sendPreset(ExpressionType type, string text)
    {
        if (LocalPlayer.hero is not { } hero)
            return;
        EventModule.raise<ExpressionEvent>(e => (e.handle, e.id) = (hero.handle, 0));
        send(type, new FChatContent { content = text, attachedItem = [] });
    }

    private bool onSendChat(FChatContent content)
    {
        send(ExpressionType.BET_CHAT, content);
        return true;
    }

    private void send(ExpressionType type, FChatContent content)
    {
        if (LocalPlayer.account is not { } account)
            return;
        var action = ProtoC.Action.take(ActionType.AT_EXPRESSION);
        action.body.expression = new()
        {
            type = (byte)type,
            id = NO_BUBBLE_TEXT,
            chatContent = content,
            speakerColor = BattleUIUtils.getChatContentColorByCardLevel(account.seasonControl.getActiveCard()),
        };
        FrameCommandUtils.sendAction(action);
        hide();
    }
}

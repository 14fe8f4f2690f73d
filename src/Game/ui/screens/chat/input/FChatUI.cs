using brav.vrk.account.season.etc;
using brav.vrk.common;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using sdk;

namespace game.ui.uidata.chat;

/// <summary>Chooses the cooldown and the length limit of an input bar.</summary>
public enum CHAT_TYPE
{
    WORLD,
    NORMAL,
    GUILD,
    COUNT,
}

/// <summary>
/// The input bar of every chat, <c>@ChatBar</c>. It checks what the player wrote and hands it to its owner, who sends it.
/// </summary>
public sealed class FChatUI
{
    /// <summary>The server refuses longer messages. Their links count with their markup.</summary>
    public const int MAX_TEXT_LENGTH = 1000;

    /// <summary>Gets true when the input gains the focus and false when it loses it.</summary>
    public Action<bool>? onSelectInputHandle;

    /// <summary>Sends a message that has passed the checks. If it returns false, the text stays in the input.</summary>
    public Func<FChatContent, bool>? sendChatHandle;

    private readonly FChatInput m_chat_input;
    private readonly Node m_send_Button;
    private readonly PTalk m_talk_Button;
    private readonly ChatItemPicker m_bag;
    private readonly int[] m_lastSendTimestamp = new int[(int)CHAT_TYPE.COUNT];
    private BattleUnit? m_hero;
    private CHAT_TYPE m_currentChatType = CHAT_TYPE.NORMAL;

    /// <summary>The last message that the owner couldn't send. It comes back when its writer opens its kind of chat again.</summary>
    private (int? UserID, CHAT_TYPE Type, string Text)? m_refused;

    /// <summary>Set while a text is being checked. A scene change destroys it without calling back.</summary>
    private SarvidoSdkWebRequest? m_wordService;

    public FChatUI(Node go)
    {
        m_chat_input = go.Need<FChatInput>("Field");
        m_chat_input.FocusChanged += input => onSelectInputHandle?.Invoke(input.IsSelected);
        m_chat_input.Changed += _ => onChatInputValueChanged();
        m_chat_input.LimitReached += _ => onCharacterLimit();
        m_chat_input.Submitted += _ => onSendClick();
        m_send_Button = go.OnClick("Send", onSendClick);
        m_talk_Button = go.Need<PTalk>("Talk");
        m_talk_Button.onTalk = onTalk;
        m_bag = new ChatItemPicker(go.Need("Picker"), go.Need("TipAnchor"));
        go.OnClick("OpenBag", showBag);
    }

    public bool hasContent => m_chat_input.Value.Length > 0;

    public bool isSelected => m_chat_input.IsSelected;

    private string refusedText => m_refused is { } refused && (refused.UserID, refused.Type) == (LocalPlayer.account?.userID, m_currentChatType)
        ? refused.Text
        : "";

    private static GlobalConfigReader config => GlobalConfigReader.getInstance();

    private int cooldown => m_currentChatType switch
    {
        CHAT_TYPE.WORLD => config.world_chat_cooldown,
        CHAT_TYPE.NORMAL => config.normal_chat_cooldown,
        _ => 0,
    };

    public void show(BattleUnit localUnit, string initialText)
    {
        debuger.assert(localUnit != null, "localUnit is null");
        m_hero = localUnit;
        forgetEditedRefusal();
        resetInput();
        m_chat_input.AttachText(initialText.Length > 0 ? initialText : refusedText);
        onChatInputValueChanged();
    }

    /// <summary>Also empties the input. Only world chat has a length limit, which the season card sets.</summary>
    public void changeChatType(CHAT_TYPE type)
    {
        forgetEditedRefusal();
        var card = SeasonCardInfoReader.getInstance().getItem(LocalPlayer.account?.seasonControl.getActiveCard() ?? 0);
        m_chat_input.CharacterLimit = type == CHAT_TYPE.WORLD && card != null ? (int)card.chatLimit : 0;
        m_currentChatType = type;
        resetInput();
        m_chat_input.AttachText(refusedText);
    }

    public void selectItem(IUISlot? slot, Item? item, byte tipType) => m_bag.select(slot, item, tipType, m_hero);

    /// <summary>Links the item whose tip is open.</summary>
    public void addItem()
    {
        if (m_bag.selectedItem is { } item)
            m_chat_input.AttachItem(item);
        BagUIUtils.hideTip();
    }

    public void resetInput()
    {
        m_bag.hide();
        m_chat_input.RemoveFocus();
        m_chat_input.Value = "";
        m_chat_input.ClearAttachedItem();
    }

    private void showBag()
    {
        m_chat_input.RemoveFocus();
        if (m_hero != null)
            m_bag.show(m_hero);
    }

    private void onChatInputValueChanged()
    {
        m_send_Button.Active = hasContent;
        m_talk_Button.Node.Active = !hasContent && XunfeiInterface.isInited();
    }

    private void onTalk(string text)
    {
        m_chat_input.RemoveFocus();
        m_chat_input.AttachText(text);
    }

    private void onCharacterLimit() =>
        Toast.low(ChatStringTable.SeasonCardWorldChatLimit.format(m_chat_input.CharacterLimit), ToastLength.Long);

    private void onSendClick()
    {
        if (!hasContent || m_wordService.IsAlive())
            return;
        var secondsLeft = m_lastSendTimestamp[(int)m_currentChatType] + cooldown - time.now();
        if (secondsLeft > 0)
        {
            Toast.low(ChatStringTable.SendChatFast.format(secondsLeft));
        }
        else if (m_chat_input.toContent() is var content && content.content.ToString() is var text && text.Length > MAX_TEXT_LENGTH)
        {
            Toast.low(ChatStringTable.TextTooLong.format(MAX_TEXT_LENGTH));
        }
        else if (ForbidWordInfoReader.getInstance().checkIfForbidden(text, out var masked))
        {
            edit(() => m_chat_input.Value = masked);
            Toast.low(ChatStringTable.SensitiveText);
        }
        else
        {
            checkAndSend(content);
        }
    }

    /// <summary>The receiver is fixed now, so that a whisper can't reach a channel that is opened while the word service answers.</summary>
    private void checkAndSend(FChatContent content)
    {
        var draft = new Draft(content, m_currentChatType, sendChatHandle);
        var nickname = LocalPlayer.character?.charData.nickname ?? "";
        m_wordService = SarvidoSdkWebRequest.Instance;
        m_wordService.checkSensitiveText(nickname, content.content, (error, text) => doSendChatContent(draft, error, text));
    }

    private void doSendChatContent(Draft draft, string error, string text)
    {
        m_wordService = null;
        var isStillInInput = m_chat_input.toContent().content.ToString() == draft.body.content;
        if (error.Length > 0)
        {
            if (isStillInInput && text.Length > 0)
                edit(() => m_chat_input.Value = text);
            Toast.low(error);
            return;
        }

        draft.body.content = text;
        if (draft.receiver?.Invoke(draft.body) == false)
        {
            m_refused = (LocalPlayer.account?.userID, draft.type, Markup.Strip(text)); // its items may be gone by then
            return;
        }
        m_lastSendTimestamp[(int)draft.type] = time.now();
        if (isStillInInput)
            edit(resetInput);
    }

    /// <summary>Changes the text with its markup. A player who is typing can go on.</summary>
    private void edit(Action change)
    {
        var wasSelected = m_chat_input.IsSelected;
        m_chat_input.RemoveFocus();
        change();
        m_chat_input.IsSelected = wasSelected;
    }

    private void forgetEditedRefusal()
    {
        if (m_refused?.Type == m_currentChatType && Markup.Strip(m_chat_input.Value) != m_refused.Value.Text)
            m_refused = null;
    }

    private sealed record Draft(FChatContent body, CHAT_TYPE type, Func<FChatContent, bool>? receiver);
}

using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;
using game.ui.uidata.battle;

namespace game.ui.uidata.chat;

/// <summary>One row of a chat: the speaker, the text in its bubble, and the time. The player's own rows stand on the right.</summary>
public sealed class ChatMessage
{
    private const string TIME_FORMAT = "MM-dd  HH:mm";
    private const int RGBA_HEX_LENGTH = 8;
    private const float ROW_GAP = 10;
    private const float TEXT_INSET = 18;
    private const float TEXT_SHARE_OF_WIDTH = 0.8f;

    /// <summary>Gets the world y of the tapped name, and the message.</summary>
    public Action<float, ChatInfo>? onClickMenu;

    private readonly Node m_go;
    private readonly float m_width;
    private readonly Label m_speaker;
    private readonly Label m_contentLabel;
    private readonly Sprite m_contentBg;
    private readonly Label m_contentTimeLabel;
    private ChatInfo? m_data;
    private bool m_local;

    public ChatMessage(Node go, float width)
    {
        m_go = go;
        m_width = width;
        m_speaker = go.OnClick("Speaker", onShowMenu).Need<Label>();
        m_contentLabel = go.OnClick("Content", onClickChatContent).Need<Label>();
        m_contentLabel.MaxWidth = width * TEXT_SHARE_OF_WIDTH;
        m_contentBg = go.Need<Sprite>("Content/Bubble");
        m_contentTimeLabel = go.Need<Label>("Time");
    }

    /// <summary>The local y of the top edge, which decreases down the list.</summary>
    public float top => m_go.LocalPosition.Y;

    public float bottom => top - height;

    private float height => ROW_GAP + m_contentTimeLabel.Height - m_contentTimeLabel.Node.LocalPosition.Y;

    public void show(ChatInfo info, bool localSpeaker)
    {
        m_data = info;
        m_local = localSpeaker;
        m_go.Active = true;
        m_speaker.Text = info.speaker.nickname;
        m_contentLabel.Text = ChatContentUtils.toSafeMarkup(info.content);
        m_speaker.Color = m_contentLabel.Color = ChatContentUtils.getSpeakerColor(info.speakerColor);
        m_contentTimeLabel.Text = time.toString(info.time, TIME_FORMAT);
        setupBubble(info.speakerColor);

        align(m_speaker, inset: 0, m_speaker.Node.LocalPosition.Y);
        align(m_contentLabel, TEXT_INSET, m_contentLabel.Node.LocalPosition.Y);
        align(m_contentTimeLabel, inset: 0, m_contentLabel.Node.LocalPosition.Y - m_contentLabel.Height - TEXT_INSET);
    }

    public void hide() => m_go.Active = false;

    /// <summary>Places the row below one that ends at this height.</summary>
    public void linkTargetBottom(float targetBottom) => m_go.LocalPosition = new Vector3(0, targetBottom, 0);

    /// <summary>Places the row above one that begins at this height.</summary>
    public void linkTargetTop(float targetTop) => linkTargetBottom(targetTop + height);

    private void align(Label label, float inset, float y)
    {
        label.Pivot = m_local ? Pivots.TopRight : Pivots.TopLeft;
        label.Node.LocalPosition = new Vector3(m_local ? m_width - inset : inset, y, 0);
    }

    /// <param name="speakerColor">The level of a season card as one digit, or a colour in hex.</param>
    private void setupBubble(string? speakerColor)
    {
        var cardLevel = speakerColor is [>= '0' and <= '9' and var digit] ? (byte)(digit - '0') : (byte)0;
        m_contentBg.SpriteName = BattleUIUtils.getChatContentBgByCradLevel(cardLevel);
        if (m_local)
            m_contentBg.Color = GlobalConfigReader.getInstance().chat_bgcolor_mine;
        else if (speakerColor?.Length == RGBA_HEX_LENGTH && Color.TryParse("#" + speakerColor, out var color))
            m_contentBg.Color = color;
        else
            m_contentBg.Color = ItemUIUtils.hexToColor(BattleUIUtils.getChatContentBgColorByCradLevel(cardLevel));
    }

    private void onShowMenu()
    {
        if (m_data != null && !m_local)
            onClickMenu?.Invoke(m_speaker.Node.WorldPosition.Y, m_data);
    }

    private void onClickChatContent()
    {
        if (m_data != null
            && ChatContentUtils.findItem(m_data.content, m_contentLabel.ItemAt(Touches.LastWorldPoint)) is { } item)
            BagUIUtils.showItemTip(item, Vector3.UnitY, LocalPlayer.hero);
    }
}

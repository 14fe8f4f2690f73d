/*
 * Each update places the banner, then hides it if the player has no notice, or if
 * Touches.IsCovered reports it covered while the quick chat is closed. Otherwise it takes the
 * current text and plays it only when it differs from m_shown, so a notice that stays current
 * doesn't restart the tween in every update.
 */
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.battle;

/// <summary>The banner that shows the battle's notices for the local player, one at a time.</summary>
public sealed class Attention(Node go)
{
    /// <summary>The middle of what the quick chat leaves free.</summary>
    private const float BESIDE_QUICK_CHAT = -470;

    private readonly Node m_notice = go.Need("Notice");
    private readonly Label m_label = go.Need<Label>("Notice/Label");
    private readonly UITweenGroup m_tween = new(go.Need("Notice"));
    private string? m_shown;

    public void update(Battle battle, int playerID, bool isQuickChatOpen)
    {
        go.LocalPosition = go.LocalPosition with { X = isQuickChatOpen ? BESIDE_QUICK_CHAT : 0 };
        var notices = battle.battleAttentionControl;
        if (!notices.hasAttention(playerID) || (!isQuickChatOpen && Touches.IsCovered(go)))
            hide();
        else if (notices.takeCurrentAttentionStr(playerID) is var text && text != m_shown)
            show(text);
    }

    public void show(string text)
    {
        m_shown = text;
        m_notice.Active = true;
        m_label.Text = text;
        m_tween.restart();
    }

    public void hide()
    {
        if (m_shown == null)
            return;
        // Null stands for hidden, which makes repeated calls return early and lets the same text
        // play again later.
        m_shown = null;
        m_tween.resetUITweeners();
        m_notice.Active = false;
    }
}

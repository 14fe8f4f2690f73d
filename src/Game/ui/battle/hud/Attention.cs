using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.battle;

/// <summary>The banner that shows the battle's notices for the local player, one at a time.</summary>
public sealed class Attention(Node go)
{
    private readonly Label m_label = go.Need<Label>("Label");
    private readonly UITweenGroup m_tween = new(go);
    private uint m_currentAttentionEndFrame; // 0 while nothing is shown

    public void update(Battle battle, int playerID)
    {
        var notices = battle.battleAttentionControl;
        if (m_currentAttentionEndFrame != 0)
        {
            if (m_currentAttentionEndFrame < battle.frame.getCurrentFrame() || Touches.IsCovered(go))
                hide();
        }
        else if (notices.hasAttention(playerID) && !Touches.IsCovered(go))
        {
            m_currentAttentionEndFrame = notices.getCurrentAttentionEndFrame(playerID);
            show(notices.getCurrentAttentionStr(playerID));
        }
    }

    public void show(string text)
    {
        go.Active = true;
        m_label.Text = text;
        m_tween.restart();
    }

    public void hide()
    {
        m_currentAttentionEndFrame = 0;
        m_tween.resetUITweeners();
        go.Active = false;
    }
}

using Engine;
using Engine.Widgets;

namespace game.ui.uidata.raid;

/// <summary>The choice between the endless challenge, the hunt and the arena, which isn't open yet.</summary>
public sealed class ChooseModeUIData : UIBaseData
{
    private const float CLOSED_ALPHA = 0.3f;

    private Node m_challenge_Button;
    private Node m_hunter_Button;
    private Node m_arena_Button;
    private bool m_isChallengeOpen;

    protected override void Initialize()
    {
        m_challenge_Button = bindEntry("Grid/Challenge", openChallenge);
        m_hunter_Button = bindEntry("Grid/Hunter", static () => UIModule.getInstance().openOverlay(UIPaths.HUNTER));
        m_arena_Button = bindEntry("Grid/JJC", static () => Toast.low(BaseRaidStringTable.NotYetOpen));
        Node.OnClick("Shade", closeSelf);
        Node.OnClick("Frame/Close", closeSelf);
    }

    protected override void ShowImp()
    {
        var condition = EndlessOpenConditionReader.getInstance().getItem(0)!.condition;
        m_isChallengeOpen = LocalPlayer.hero?.conditionControl.checkCondition(condition) == true;
        m_challenge_Button.Need<Sprite>().Alpha = m_isChallengeOpen ? 1 : CLOSED_ALPHA;
        m_arena_Button.Need<Sprite>().Alpha = CLOSED_ALPHA;
    }

    protected override void HideImp()
    {
        base.HideImp();
        foreach (var entry in (ReadOnlySpan<Node>)[m_challenge_Button, m_hunter_Button, m_arena_Button])
            UIButtonUtils.ButtonUp(entry);
    }

    private Node bindEntry(string path, Action choose)
    {
        var entry = Node.Need<TouchArea>(path).Node;
        entry.onRelease(entry, choose);
        return entry;
    }

    private void openChallenge()
    {
        if (m_isChallengeOpen)
            UIModule.getInstance().openOverlay(UIPaths.ENDLESS);
        else
            Toast.low(BaseRaidStringTable.MustPassNormalLevel);
    }
}

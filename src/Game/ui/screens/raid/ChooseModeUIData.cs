using Engine;
using Engine.Widgets;
using game.ui.uidata.battle;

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
        m_arena_Button = bindEntry("Grid/JJC", static () => toast(BaseRaidStringTable.NotYetOpen));
        Node.OnClick("Shade", closeSelf);
        Node.OnClick("Frame/Close", closeSelf);
    }

    protected override void ShowImp()
    {
        m_isChallengeOpen = LocalPlayer.hero?.conditionControl.checkCondition(EndlessOpenConditionReader.getInstance().getItem(0)!.condition) == true;
        m_challenge_Button.Need<Sprite>().Alpha = m_isChallengeOpen ? 1 : CLOSED_ALPHA;
        m_arena_Button.Need<Sprite>().Alpha = CLOSED_ALPHA;
    }

    protected override void HideImp()
    {
        base.HideImp();
        foreach (var entry in (ReadOnlySpan<Node>)[m_challenge_Button, m_hunter_Button, m_arena_Button])
            UIButtonUtils.ButtonUp(entry);
    }

    private static void toast(string? text) => ToastModule.getInstance().show(text, ToastLocation.Low, ToastLength.Short);

    private Node bindEntry(string path, Action choose)
    {
        var entry = Node.Need(path);
        return Node.OnPress(path, isDown =>
        {
            if (isDown)
            {
                UIButtonUtils.ButtonDown(entry, UIButtonUtils.NormalRatio);
                return;
            }

            UIButtonUtils.ButtonUp(entry);
            if (shown)
                choose();
        });
    }

    private void openChallenge()
    {
        if (m_isChallengeOpen)
            UIModule.getInstance().openOverlay(UIPaths.ENDLESS);
        else
            toast(BaseRaidStringTable.MustPassNormalLevel);
    }
}

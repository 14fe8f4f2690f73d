/*
 * Shows a question as a price with an icon or as a text, and passes the answer to the callback
 * that showTip() stored. CommitTip opens the window, fills it through showTip() and keeps the
 * queue of questions. Yes, No and Esc all end in choose(), which closes the window, calls the
 * callback and has CommitTip.pop() bring up the next question.
 */
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;
using game.ui.uidata.tutorial;

namespace game.ui.uidata.battle;

/// <summary>The dialog that asks for a yes or no; <see cref="CommitTip"/> decides what it asks and when.</summary>
public sealed class CommitUIData : UIBaseData
{
    public enum CommitType
    {
        GCASH,
        MCASH,
        TCASH,
        WARNING,
        TEAM,
        FCASH,
        GUILDCASH,
        AMULET_FRAGMENT,
        AMULET_EXP,
        COUNT,
    }

    private TouchArea m_collider;
    private Node m_money;
    private Sprite m_money_Icon;
    private Label m_money_Value;
    private Node m_warning;
    private Label m_warning_Label;
    private Node m_commitGo;
    private Label m_commitLabel;
    private Label m_cancelLabel;
    private CommitType m_type;
    private Action<bool>? m_chooseResult;
    private Action? m_onClosed;

    public override bool staysOnTop => true;

    /// <param name="onClosed">Called when Esc closes a question whose no does something too; null if Esc is a no.</param>
    public void showTip(CommitType type, string warning, int cost, Action<bool>? resultHandle, Action? onClosed, bool forceYes)
    {
        // CommitTip can call this again while the window is open, when a newer invitation replaces
        // the question, so what the last call showed must go first.
        hideAll();
        m_collider.Enabled = true;
        m_type = type;
        m_chooseResult = resultHandle;
        m_onClosed = onClosed;
        if (getCostType(type) is { } costType)
            showPrice(costType, cost);
        else if (type is CommitType.WARNING or CommitType.TEAM)
            showWarning(warning);
        (m_commitLabel.Text, m_cancelLabel.Text) = onClosed == null
            ? (CommonStringTable.Confirm, CommonStringTable.Cancel)
            : (CommonStringTable.Yes, CommonStringTable.No);

        if (!forceYes)
            return;
        var step = new TutorialUIData.TutorialUIDataParams();
        step.setClick(m_commitGo);
        UITutorial.show(step);
    }

    /// <summary>Sets whether Enter is a yes.</summary>
    public void setKeyEnabled(bool enabled) => m_commitGo.Need<KeyTouch>().Enabled = enabled;

    public void hideAll()
    {
        BagUIUtils.hideTip();
        m_money.Active = false;
        m_warning.Active = false;
    }

    protected override void Initialize()
    {
        m_collider = Node.Need<TouchArea>("Shade");
        m_money = Node.Need("Tip/Info/Money");
        m_money_Icon = m_money.Need<Sprite>("Icon");
        m_money_Value = m_money.Need<Label>("Value");
        m_warning = Node.Need("Tip/Info/Warning");
        m_warning_Label = m_warning.Need<Label>("Label");
        m_commitGo = Node.OnClick("Tip/Button/Commit", commit);
        m_commitLabel = m_commitGo.Need<Label>("Label");
        m_cancelLabel = Node.OnClick("Tip/Button/Cancel", () => choose(false)).Need<Label>("Label");
        Node.OnClick("Tip/Escape", onPressEscape);
    }

    protected override void HideImp() => m_collider.Enabled = true;

    /// <summary>
    /// Null for a kind without a price, such as WARNING, which sends showTip() on to its text
    /// branch.
    /// </summary>
    private static DRAWING_FORGE_COST_TYPE? getCostType(CommitType type) => type switch
    {
        CommitType.GCASH => DRAWING_FORGE_COST_TYPE.DFCT_GCASH,
        CommitType.MCASH => DRAWING_FORGE_COST_TYPE.DFCT_MCASH,
        CommitType.TCASH => DRAWING_FORGE_COST_TYPE.DFCT_TOKEN,
        CommitType.FCASH => DRAWING_FORGE_COST_TYPE.DFCT_FCASH,
        CommitType.GUILDCASH => DRAWING_FORGE_COST_TYPE.DFCT_GUILDCASH,
        CommitType.AMULET_FRAGMENT => DRAWING_FORGE_COST_TYPE.DFCT_AMULET_FRAGMENT,
        _ => null,
    };

    private void showPrice(DRAWING_FORGE_COST_TYPE costType, int cost)
    {
        m_money.Active = true;
        ItemUIUtils.setIcon(m_money_Icon, BagUIUtils.getCostIconByCostType(costType), UIATLAS_TYPE.UIAT_ITEM);
        m_money_Value.Text = cost.ToString();
    }

    private void showWarning(string text)
    {
        m_warning.Active = true;
        m_warning_Label.Text = text;
    }

    private void commit()
    {
        // Must come before choose(): denyOtherTeam() spares the first entry of the queue, which is
        // this invitation only until pop() removes it.
        if (m_type == CommitType.TEAM)
            CommitTip.denyOtherTeam();
        choose(true);
    }

    private void onPressEscape()
    {
        // Swaps the callback, so that the false passed below reaches onClosed and isn't reported
        // as a no. Without onClosed, Esc gives the same answer as the cancel button.
        if (m_onClosed is { } onClosed)
            m_chooseResult = _ => onClosed();
        choose(false);
    }

    private void choose(bool result)
    {
        // The order matters. Closing comes first, since pop() may open the window again for the
        // next question. The callback runs before pop(), while this question still heads the
        // queue, so one that it asks is inserted right behind: with A open and B waiting, a C
        // asked by A's callback gives A, C, B, and pop() removes A and goes on to C.
        UIModule.getInstance().close(UIPaths.COMMIT);
        var chooseResult = m_chooseResult;
        m_chooseResult = null;
        chooseResult?.Invoke(result);
        CommitTip.pop();
    }
}

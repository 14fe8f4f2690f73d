/*
 * Shows the totals of experience and fragments and runs the mode in which amulets are selected for
 * decomposing. showFenJie enters or leaves that mode and empties m_targets both times. Single taps
 * and the quick toggles meet in select, which edits m_targets and ends in showSelection, where the
 * gain is redrawn and the owner is told to update its marks. A confirmed commit sends the command,
 * leaves the mode and hands the amulets to the owner.
 */
using brav.vrk.amulet.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using static game.ui.uidata.bag.AmuletUIUtils;

namespace game.ui.uidata.bag;

/// <summary>Shows the amulet experience and fragments, and decomposes the amulets that the player selects for more of them.</summary>
public sealed class FenJieComponent
{
    /// <summary>
    /// Each toggle stands for one exact level: FastSelected takes level 1 and FastSelected2 takes
    /// level 2.
    /// </summary>
    private static readonly (string Path, int Level)[] s_quickSelects = [("FastSelected", 1), ("FastSelected2", 2)];

    private readonly Node m_go;
    private readonly Action m_onSelectionChanged;
    private readonly Action<List<Item>> m_onCommitted;

    /// <summary>In the order of selection. The marks and the preview are both drawn from this, so they can't disagree.</summary>
    private List<Item> m_targets = [];

    /// <param name="onCommitted">Gets the amulets once the player has confirmed.</param>
    public FenJieComponent(Node go, Action onSelectionChanged, Action<List<Item>> onCommitted)
    {
        m_onCommitted = onCommitted;
        m_go = go;
        m_onSelectionChanged = onSelectionChanged;
        go.OnClick("BtnGrid/BreakButton", onChooseFenJie);
        go.OnClick("BtnGrid/StartBreakButton", onCommitFenJie);
        // The toggle's value is read at the tap, not here, and decides whether its level is
        // selected or deselected.
        foreach (var (path, level) in s_quickSelects)
            go.OnClick(path, () => selectLevel(level, go.Need<Toggle>(path).Value));
    }

    public bool isChoosing { get; private set; }

    public bool isChecked(Item item) => m_targets.Contains(item);

    /// <summary>Shows or hides the buttons, and leaves selection mode. The totals stay visible.</summary>
    public void setAvailable(bool isAvailable)
    {
        m_go.Need("BtnGrid").Active = isAvailable;
        // Drops the selection even when the buttons are being shown.
        showFenJie(false);
    }

    public void setExpFragment(int exp, int fragments)
    {
        m_go.Need<Label>("Bg/AmuletExp/Exp").Text = $"{exp}";
        m_go.Need<Label>("Bg/AmuletFragment/Fragment").Text = $"{fragments}";
    }

    /// <summary>Deselects amulets that are gone or locked by now.</summary>
    public void updateSelection(List<Item> amulets)
    {
        // Matches by uuid and keeps the object from the new list, so that later checks see its
        // current state. Join follows the order of m_targets, which preserves the order of
        // selection.
        m_targets = [.. m_targets.Join(amulets, getID, getID, static (_, amulet) => amulet).Where(static amulet => !amulet.isLock)];
        showSelection();

        static string getID(Item amulet) => amulet.getUuid();
    }

    public void onClickCheck(Item item)
    {
        // select would skip a locked amulet without a word, so the reason is given here.
        if (item.isLock)
            Toast.middle(AmuletStringTable.IsLock);
        else
            select([item], !isChecked(item));
    }

    public void playEffect()
    {
        UIParticle.playParticle(m_go.Need("Bg/Particles"), UIParticle.Type.ACTIVE);
        playSound("replaceSuccess");
    }

    private void onChooseFenJie()
    {
        BagUIUtils.hideTip();
        showFenJie(!isChoosing);
    }

    private void showFenJie(bool active)
    {
        isChoosing = active;
        m_go.Need<Label>("BtnGrid/BreakButton/Label").Text =
            active ? AmuletStringTable.AmuletCancelBreak : AmuletStringTable.AmuletChooseBreak;
        m_go.Need("BtnGrid/StartBreakButton").Active = m_go.Need("Shade").Active = active;
        foreach (var (path, _) in s_quickSelects)
        {
            // The toggles are switched off on entering and on leaving, to agree with the emptied
            // selection.
            m_go.Need(path).Active = active;
            m_go.Need<Toggle>(path).Value = false;
        }
        // Has to follow the change of StartBreakButton above, since the grid's visible buttons
        // differ between the modes.
        m_go.Need<Grid>("BtnGrid").Reposition();
        // A new list instead of Clear, because onCommitFenJie still holds the old one and passes
        // it on after this call.
        m_targets = [];
        showSelection();
    }

    private void selectLevel(int level, bool isOn) =>
        select(amulets?.amuletItems.present().Where(item => getLevel(item) == level) ?? [], isOn);

    private void select(IEnumerable<Item> items, bool isOn)
    {
        // Skips items that are already in the wanted state, so none is added twice. The loop edits
        // m_targets while it runs, so items must not be that list itself.
        foreach (var item in items.Where(item => isChecked(item) != isOn))
        {
            // The conditions below apply to adding only. Comparing with false also refuses an
            // amulet when there is no account.
            if (!isOn)
                m_targets.Remove(item);
            else if (!item.isLock && item.isKnown() && amulets?.checkInSpecialSlot(item) == false)
                m_targets.Add(item);
        }
        showSelection();
    }

    private void showSelection()
    {
        var levels = AmuletLevelInfoReader.getInstance();
        // Experience depends on each amulet's level, which must have a row in the table. Fragments
        // are taken from the row of level 1 for each amulet, so three amulets give three times
        // that amount.
        showGain("Bg/ExpAdd", m_targets.Sum(item => levels.getItem(getLevel(item))!.exp));
        showGain("Bg/FragmentAdd", m_targets.Sum(_ => levels.getItem(1u)!.fragment));
        m_onSelectionChanged();
    }

    private void showGain(string path, int amount)
    {
        m_go.Need(path).Active = amount != 0;
        m_go.Need<Label>(path).Text = $"+{amount}";
    }

    private void onCommitFenJie()
    {
        if (m_targets.Count == 0)
            return;
        CommitTip.confirm(AmuletStringTable.ConfirmFenJie, () =>
        {
            // Read once the player confirms, so it reflects any updateSelection that ran while the
            // question was open. The local variable keeps the list when showFenJie replaces the
            // field.
            var amulets = m_targets;
            Requests.send(new StartFenJieCommand(amulets.Select(choose)));
            showFenJie(false);
            m_onCommitted(amulets);
        });
    }
}

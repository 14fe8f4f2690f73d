using brav.vrk.mokuai;

namespace game.ui.uidata.mokuai;

/// <summary>The uuids of the ticked blocks, in the order of ticking.</summary>
internal sealed class MokuaiSelection
{
    public readonly List<string> seletecedMokuaiItems = [];

    public int multiSelectLimitCount = MokuaiCondition.NO_LIMIT;

    private bool isFull =>
        multiSelectLimitCount != MokuaiCondition.NO_LIMIT && seletecedMokuaiItems.Count >= multiSelectLimitCount;

    public bool contains(MokuaiItemData data) => seletecedMokuaiItems.Contains(data.getUUID());

    /// <summary>A full selection ignores further blocks.</summary>
    public void set(MokuaiItemData data, bool isSelected)
    {
        if (!isSelected)
            seletecedMokuaiItems.Remove(data.getUUID());
        else if (!isFull && !contains(data))
            seletecedMokuaiItems.Add(data.getUUID());
    }

    public void toggle(MokuaiItemData data) => set(data, !contains(data));
}

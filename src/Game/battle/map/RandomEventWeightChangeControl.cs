namespace brav.vrk.battle.logic.randomEvent;

/// <summary>
/// Shifts the weights of random events by one step for every group that is rolled: first through the newcomer table, then
/// the opening table, then the global table, which repeats.
/// </summary>
public sealed class RandomEventWeightChangeControl
{
    /// <summary>A copy: the battle's own parameters keep the steps it started with.</summary>
    private readonly BattleBuildParam m_buildParam = new();

    /// <summary>The table that the last changes came from: 0 for new players, 1 opening, 2 global.</summary>
    public byte indexType;

    public RandomEventWeightChangeControl(BattleBuildParam buildParam) => CloneHelper.Copy(m_buildParam, buildParam);

    public uint newbieWeightChangeIndex
    {
        get => (uint)m_buildParam.createrData.newbieWeightChangeIndex;
        set => m_buildParam.createrData.newbieWeightChangeIndex = (int)value;
    }

    public uint openingWeightChangeIndex
    {
        get => m_buildParam.createrData.openingWeightChangeIndex is not 0 and var index ? (uint)index : 1;
        set => m_buildParam.createrData.openingWeightChangeIndex = (int)value;
    }

    public uint globalWeightChangeIndex
    {
        get => (uint)m_buildParam.createrData.globalWeightChangeIndex;
        set => m_buildParam.createrData.globalWeightChangeIndex = (int)value;
    }

    public uint getMaxNewbieChangeIndex() => (uint)NewbieWeightChangeInfoReader.getInstance().getAllItem().Count;

    public uint getMaxOpeningChangeIndex() => (uint)OpeningWeightChangeInfoReader.getInstance().getAllItem().Count;

    public uint getMaxGlobalChangeIndex() => (uint)GlobalWeightChangeInfoReader.getInstance().getAllItem().Count;

    public bool finishNewbie() => newbieWeightChangeIndex > getMaxNewbieChangeIndex();

    public bool finishOpening() => openingWeightChangeIndex > getMaxOpeningChangeIndex();

    public void setNewbieWeightChangeIndex(uint newIndex) => newbieWeightChangeIndex = newIndex;

    public void setOpeningWeightChangeIndex(uint newIndex) => openingWeightChangeIndex = newIndex;

    public void setGlobaleWeightChangeIndex(uint newIndex) => globalWeightChangeIndex = newIndex;

    public void reset() => openingWeightChangeIndex = 1;

    /// <summary>Returns the changes of the current step, or null if its table has no such row.</summary>
    public List<WeightChangeInfo>? getCurrentWeightChangeInfo()
    {
        if (!finishNewbie())
        {
            indexType = 0;
            return NewbieWeightChangeInfoReader.getInstance().getItem(newbieWeightChangeIndex)?.changeInfos;
        }
        if (!finishOpening())
        {
            indexType = 1;
            return OpeningWeightChangeInfoReader.getInstance().getItem(openingWeightChangeIndex)?.changeInfos;
        }
        indexType = 2;
        return GlobalWeightChangeInfoReader.getInstance().getItem(globalWeightChangeIndex)?.changeInfos;
    }

    /// <summary>Advances by a number of steps.</summary>
    public void updateSpawnCount(uint newCount)
    {
        if (!finishNewbie())
        {
            uint reached = newbieWeightChangeIndex + newCount;
            uint last = getMaxNewbieChangeIndex();
            newbieWeightChangeIndex = Math.Min(reached, last + 1);
            if (reached <= last)
                return;
            newCount = reached - last - 1;
        }
        if (!finishOpening())
        {
            uint reached = openingWeightChangeIndex + newCount;
            uint last = getMaxOpeningChangeIndex();
            openingWeightChangeIndex = Math.Min(reached, last + 1);
            if (reached <= last)
                return;
            newCount = reached - last - 1;
        }

        uint count = getMaxGlobalChangeIndex();
        uint next = newCount + globalWeightChangeIndex;
        globalWeightChangeIndex = count == 0 ? next : (next - 1) % count + 1;
    }
}

namespace brav.vrk.battle.logic.map;

// The entrances, and the unit that keeps the exit closed.
public sealed partial class MapControl
{
    /// <summary>The free entrances.</summary>
    public readonly List<VInt3> tempEntrancePosList = [];

    private readonly List<DecPosInfo> tempDecEntrancePosList = [];
    private BattleUnit? m_mapConditionUnit;

    public List<VInt3> getEntrancePos() => getOwner().entrancePosList;

    public void setEntrancePos(List<VInt3> places)
    {
        getOwner().entrancePosList = places;
        tempEntrancePosList.AddRange(places);
    }

    /// <summary>Reserves a free entrance for a player.</summary>
    public void removeEntrancePos(int index, string nickName)
    {
        tempDecEntrancePosList.Add(new DecPosInfo { pos = tempEntrancePosList[index], nickName = nickName });
        tempEntrancePosList.RemoveAt(index);
    }

    /// <summary>Frees the entrance of a player who leaves.</summary>
    public void addEntrancePos(string nickName)
    {
        int index = tempDecEntrancePosList.FindIndex(taken => taken.nickName == nickName);
        if (index < 0)
            return;
        tempEntrancePosList.Add(tempDecEntrancePosList[index].pos);
        tempDecEntrancePosList.RemoveAt(index);
    }

    /// <summary>Finds the exit that waits for a condition of this type. The result is cached.</summary>
    public BattleUnit? hasMapConditionUnit(WARNING_COND_TYPE type)
    {
        if (m_mapConditionUnit != null)
            return m_mapConditionUnit;

        foreach (BattleUnit unit in getOwner().unitPool)
            if (checkUnitHasCondition(unit, type))
                return m_mapConditionUnit = unit;
        return null;
    }

    public bool checkUnitHasCondition(BattleUnit? unit, WARNING_COND_TYPE type) =>
        unit != null && unit.isExit() && unit.warningControl?.findFailedCondition() is { } condition
        && (WARNING_COND_TYPE)condition.type == type;

    /// <summary>Whether this is the last floor of an adventure, and its boss is dead.</summary>
    public bool isAdventureCompleted()
    {
        if (!getOwner().floor.isAdventure())
            return false;
        foreach (BattleUnit unit in getOwner().unitPool)
            if (checkUnitHasCondition(unit, WARNING_COND_TYPE.LASTFLOOR))
                return true;
        return false;
    }

    /// <summary>An entrance that a player has reserved.</summary>
    [Record]
    public sealed partial class DecPosInfo
    {
        public VInt3 pos;
        public UTF8String nickName = "";
    }
}

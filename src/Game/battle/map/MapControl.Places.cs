namespace brav.vrk.battle.logic.map;

// The places where players come in, and the unit that keeps the exit shut.
public sealed partial class MapControl
{
    /// <summary>The free ones.</summary>
    public readonly List<VInt3> tempEntrancePosList = [];

    private readonly List<DecPosInfo> tempDecEntrancePosList = [];
    private BattleUnit? m_mapConditionUnit;

    public List<VInt3> getEntrancePos() => getOwner().entrancePosList;

    public void setEntrancePos(List<VInt3> places)
    {
        getOwner().entrancePosList = places;
        tempEntrancePosList.AddRange(places);
    }

    /// <summary>A player comes in at a free place.</summary>
    public void removeEntrancePos(int index, string nickName)
    {
        tempDecEntrancePosList.Add(new DecPosInfo { pos = tempEntrancePosList[index], nickName = nickName });
        tempEntrancePosList.RemoveAt(index);
    }

    /// <summary>A player leaves; the place is free again.</summary>
    public void addEntrancePos(string nickName)
    {
        int index = tempDecEntrancePosList.FindIndex(taken => taken.nickName == nickName);
        if (index < 0)
            return;
        tempEntrancePosList.Add(tempDecEntrancePosList[index].pos);
        tempDecEntrancePosList.RemoveAt(index);
    }

    /// <summary>The exit that has waited for a condition of this type when it was first asked for.</summary>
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

    /// <summary>A place where a player has come in.</summary>
    [Record]
    public sealed partial class DecPosInfo
    {
        public VInt3 pos;
        public string nickName = "";
    }
}

namespace brav.vrk.battle.perform.etc;

public sealed class AnimationConfigInfoReader : DataReader<AnimationConfigInfoReader, AnimationConfigInfo>
{
    private readonly Dictionary<string, AnimationConfigInfo> m_nameSet = [];

    public AnimationConfigInfo? getItem(string stateName) => m_nameSet.GetValueOrDefault(stateName);

    protected override void onLoaded()
    {
        foreach (var row in getAllItem().Values)
            m_nameSet.TryAdd(row.animStateName, row);
    }
}

public sealed class AnimationWeaponRSocketInfoReader :
    DataReader<AnimationWeaponRSocketInfoReader, AnimationWeaponRSocketInfo>
{
    public AnimationWeaponRSocketInfo? getHideSocketName(EQUIP_TYPE type) =>
        findFirst((byte)type, static (row, type) => row.type == type);
}

public sealed class AnimationWhiteListInfoReader : DataReader<AnimationWhiteListInfoReader, AnimationWhiteList>
{
    public bool hasUnit(uint unitID) => getItem(unitID) != null;
}

namespace brav.vrk.battle.logic.attribute;

public sealed class ExpInfoReader : DataReader<ExpInfoReader, ExpInfo>
{
    public uint getLevelUpNeedExp(ushort level) => findFirst(level, static (row, level) => row.level == level)?.exp ?? 0;
}

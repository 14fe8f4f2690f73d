namespace brav.resource;

/// <summary>
/// A table with a row for each level. A level above the last one counts as the last, because players keep what they have reached
/// when an update removes rows.
/// </summary>
public abstract class LevelReader<R, T> : DataReader<R, T>
    where R : IModule, new()
    where T : class, Packable
{
    public int getMaxLevel() => getLargestKey();

    public override T? getItem(uint id) => base.getItem(id) ?? base.getItem(Math.Min(id, (uint)getMaxLevel()));
}

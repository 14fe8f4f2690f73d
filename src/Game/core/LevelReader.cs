using System.Numerics;

namespace brav.resource;

/// <summary>
/// A table with a row for each level. A level above the last one counts as the last, because players keep what they have reached
/// when an update removes rows.
/// </summary>
public abstract class LevelReader_<R, T, K> : DataReader_<R, T, K>
    where R : IModule, new()
    where T : class, Packable
    where K : unmanaged, IBinaryInteger<K>
{
    public int getMaxLevel() => getLargestKey();

    public override T? getItem(uint id) => base.getItem(id) ?? base.getItem(Math.Min(id, (uint)getMaxLevel()));
}

public abstract class LevelReader<R, T> : LevelReader_<R, T, uint>
    where R : IModule, new()
    where T : class, Packable;

public abstract class LevelReader_8<R, T> : LevelReader_<R, T, byte>
    where R : IModule, new()
    where T : class, Packable;

namespace brav.vrk.account;

/// <summary>The fashions that the account owns.</summary>
public sealed class AccountFashionControl
{
    public readonly List<FashionData> fashions = [];

    public void reset() => fashions.Clear();

    /// <summary>Adds a copy of the record, or updates the entry with its id.</summary>
    public void updateFashion(FashionData data)
    {
        var entry = findFashionData((int)data.id);
        if (entry == null)
            fashions.Add(entry = new FashionData());
        ProtoTypeCopy(data, entry);
    }

    public FashionData? findFashionData(int id)
    {
        foreach (var fashion in fashions)
            if (fashion.id == id)
                return fashion;
        return null;
    }

    /// <summary>Returns null for a fashion that expires.</summary>
    public FashionData? findFashionDataForever(int id) => findFashionData(id) is { time: FashionData.FOREVER } fashion ? fashion : null;
}

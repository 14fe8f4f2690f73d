namespace brav.vrk.battle.logic.map.etc;

/// <summary>The stages that floors are put together from, also by the kind of their ground and their open sides.</summary>
public sealed class MapInfoReader : DataReader<MapInfoReader, MapInfo>
{
    public const int CONNECT_CODE_MAX_VALUE = 16;

    private const int SIDES = 4;

    private readonly Dictionary<byte, List<MapInfo>?[]> m_randomMapTileSet = [];

    /// <summary>One bit for each open side, the first side being the highest.</summary>
    public int getCombinedConnectedCode(List<byte> connectCode)
    {
        var code = 0;
        for (var side = 0; side < SIDES; side++)
            if (connectCode[side] != 0)
                code |= 1 << (SIDES - 1 - side);
        return code;
    }

    public List<MapInfo>? getMapInfoByTypeAndCode(byte type, int code) => m_randomMapTileSet.GetValueOrDefault(type)?[code];

    public MapInfo? getMapInfoByStageName(string stageName) =>
        findFirst(stageName.Replace('\\', '/'), static (row, name) => row.assetPath == name);

    protected override void onLoaded()
    {
        foreach (var stage in getAllItem().Values)
        {
            if (!m_randomMapTileSet.TryGetValue(stage.type, out var byCode))
                m_randomMapTileSet[stage.type] = byCode = new List<MapInfo>?[CONNECT_CODE_MAX_VALUE];
            (byCode[getCombinedConnectedCode(stage.connectCode)] ??= []).Add(stage);
        }
    }
}

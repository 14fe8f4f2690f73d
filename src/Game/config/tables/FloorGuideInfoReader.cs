namespace brav.vrk.battle.logic.floor;

public sealed class FloorGuideInfoReader : DataReader_8<FloorGuideInfoReader, FloorGuideInfo>
{
    public string? findGuideUrl(byte difficulty, uint level) =>
        getItem(difficulty)?.details.findFirst(level, static (detail, level) => detail.level == level)?.url;
}

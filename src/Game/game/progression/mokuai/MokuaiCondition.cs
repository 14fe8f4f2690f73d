/*
 * Holds a set of limits on blocks and tests single blocks against them in checkCondition. Each
 * limit has a neutral value that reset restores, and a block has to meet all limits that are set.
 * forMaterials builds a filter from an attribute group's requirements, while copyFrom takes over
 * the state of another filter. The selection count and the equipped flag are only stored here, for
 * the list to read.
 */
using brav.vrk.mokuai.etc;

namespace brav.vrk.mokuai;

/// <summary>A filter for magic blocks. A new one lets every block pass.</summary>
public sealed class MokuaiCondition
{
    public const int NO_LIMIT = -1;

    private readonly List<string> m_skipUuid = [];
    private readonly List<byte> m_shape = [];
    /// <summary>
    /// GT_COUNT means any colour, as EQT_COUNT below means any quality.
    /// </summary>
    private GEM_TYPE m_color;
    private ITEM_QUALITY_TYPE m_quality;
    private int m_minLevel;
    private int m_maxLevel;

    // These two aren't used by checkCondition; they configure the list that shows the blocks.
    private int m_multiSelectLimitCount;
    private bool m_includeEquiped;

    public MokuaiCondition() => reset();

    /// <summary>Returns the filter for the blocks that can be used up to unlock a group of the target block.</summary>
    public static MokuaiCondition forMaterials(MokuaiGenerateInfo group, string targetUuid)
    {
        var filter = new MokuaiCondition();
        filter.updateIncludeEquiped(false);
        filter.addSkipUuid(targetUuid);
        filter.updateMultiSelectLimitCount(group.itemCost);
        // This upper limit stays in force whatever the group asks for, because add only ever sets
        // the lower one. With a maximum of 5 and a required level of 3, levels 3 to 5 pass.
        filter.updateMaxLevel((uint)GlobalConfigReader.getInstance().unlock_mokuai_max_level);
        group.conditions.ForEach(filter.add);
        return filter;
    }

    public void reset()
    {
        m_skipUuid.Clear();
        m_shape.Clear();
        (m_color, m_quality) = (GEM_TYPE.GT_COUNT, ITEM_QUALITY_TYPE.EQT_COUNT);
        m_minLevel = m_maxLevel = m_multiSelectLimitCount = NO_LIMIT;
        m_includeEquiped = true;
    }

    public void copyFrom(MokuaiCondition source)
    {
        // Empties the lists before the source's are appended, so the source must be a different
        // object.
        reset();
        m_skipUuid.AddRange(source.m_skipUuid);
        m_shape.AddRange(source.m_shape);
        (m_color, m_quality, m_minLevel, m_maxLevel) = (source.m_color, source.m_quality, source.m_minLevel, source.m_maxLevel);
        (m_multiSelectLimitCount, m_includeEquiped) = (source.m_multiSelectLimitCount, source.m_includeEquiped);
    }

    /// <summary>Adds one of an attribute's requirements on the blocks that unlock it.</summary>
    public void add(MokuaiUnlockCondition condition)
    {
        // Conditions of different types combine. If a type occurs twice, the later colour, quality
        // or level replaces the earlier one, whereas shapes add up. An unlisted type changes
        // nothing.
        switch ((MOKUAI_UNLOCK_CONDITION)condition.type)
        {
            case MOKUAI_UNLOCK_CONDITION.MUC_COLOR:
                updateColor((GEM_TYPE)condition.body.color.value);
                break;
            case MOKUAI_UNLOCK_CONDITION.MUC_QUALITY:
                updateQuality((ITEM_QUALITY_TYPE)condition.body.quality.value);
                break;
            case MOKUAI_UNLOCK_CONDITION.MUC_SHAPE:
                updateShape(condition.body.shape.nodes);
                break;
            case MOKUAI_UNLOCK_CONDITION.MUC_LEVEL:
                updateMinLevel(condition.body.level.value);
                break;
        }
    }

    public void addSkipUuid(string uuid) => m_skipUuid.Add(uuid);

    /// <summary>Adds directions that a block's shape has to contain.</summary>
    public void updateShape(List<byte> shape)
    {
        if (m_shape.Count > 0)
            debuger.log("shape change");
        m_shape.AddRange(shape);
    }

    public void updateColor(GEM_TYPE color)
    {
        if (m_color != GEM_TYPE.GT_COUNT)
            debuger.log("color change");
        m_color = color;
    }

    public void updateQuality(ITEM_QUALITY_TYPE quality)
    {
        if (m_quality != ITEM_QUALITY_TYPE.EQT_COUNT)
            debuger.log("quality change");
        m_quality = quality;
    }

    public void updateMultiSelectLimitCount(int limitCount)
    {
        if (m_multiSelectLimitCount != limitCount)
            debuger.log("limitCount change");
        m_multiSelectLimitCount = limitCount;
    }

    public void updateIncludeEquiped(bool equiped) => m_includeEquiped = equiped;

    public void updateMinLevel(int minLevel) => m_minLevel = minLevel;

    public void updateMaxLevel(uint maxLevel) => m_maxLevel = (int)maxLevel;

    /// <summary>
    /// Hands out the filter's own list, so a caller that edits it changes the filter; getShape does
    /// the same.
    /// </summary>
    public List<string> getSkipUuid() => m_skipUuid;

    public List<byte> getShape() => m_shape;

    public GEM_TYPE getColor() => m_color;

    public ITEM_QUALITY_TYPE getQuality() => m_quality;

    public int getMinLevel() => m_minLevel;

    public int getMaxLevel() => m_maxLevel;

    public int getMultiSelectLimitCount() => m_multiSelectLimitCount;

    public bool includeEquiped() => m_includeEquiped;

    /// <summary>
    /// A block whose id has no table row fails even when no limit is set. The shape test ignores
    /// order: required directions 1 and 3 accept a shape of 3, 5, 1 but refuse 1, 5, and an empty
    /// list accepts every shape. The minimum needs no test for NO_LIMIT, since a level is never
    /// below -1, but the maximum does, or nothing would pass.
    /// </summary>
    public bool checkCondition(Mokuai mokuai) =>
        !m_skipUuid.Contains(mokuai.uuid)
        && MokuaiReader.getInstance().getItem(mokuai.id) is { } info
        && (m_color == GEM_TYPE.GT_COUNT || info.gemType == (byte)m_color)
        && (m_quality == ITEM_QUALITY_TYPE.EQT_COUNT || info.quality == (byte)m_quality)
        && m_shape.TrueForAll(info.shapeNodes.Contains)
        && mokuai.level >= m_minLevel
        && (m_maxLevel == NO_LIMIT || mokuai.level <= m_maxLevel);
}

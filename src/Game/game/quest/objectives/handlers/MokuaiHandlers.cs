/*
 * Advances quest objectives about the magic bottle and mokuai blocks. Injections and exchanges are
 * counted event by event. A level-up instead finishes its objective at once, if the levelled block
 * and the blocks owned on the hero's board and in the account's collection meet all the
 * parameters. Both material checks build a MokuaiCondition as a filter and end in checkStock.
 */
using brav.vrk.mokuai;
using brav.vrk.mokuai.e;
using brav.vrk.mokuai.etc;
using static ProtoC.QuestObjectType;
using static ProtoC.QuestParamType;

namespace brav.vrk.quest;

[RegisterQuestEvent(QOT_MAGIC_BOTTLE_INJECT, typeof(InjectExtractorEvent))]
public sealed class onMagicBottleInjectEvent : CountingHandler<InjectExtractorEvent>;

[RegisterQuestEvent(QOT_MOKUAI_EXCHANGE, typeof(ExchangeMokuaiEvent))]
public sealed class onMokuaiExchangeEvent : CountingHandler<ExchangeMokuaiEvent>
{
    /// <summary>
    /// An exchange that reports another code than 0 isn't counted.
    /// </summary>
    protected override bool matches(ExchangeMokuaiEvent e, QuestObject objective) => e.code == 0;
}

/// <summary>Finishes when a magic block reaches the level that is the goal.</summary>
[RegisterQuestEvent(QOT_MOKUAI_LEVEL_UP, typeof(MokuaiLevelupEvent))]
public sealed class onHaveMokuaiEvent : QuestEventHandler<MokuaiLevelupEvent>
{
    protected override bool handle(MokuaiLevelupEvent e, QuestObject objective)
    {
        if (e.code != 0 || LocalPlayer.character?.mokuaiControl is not { } collection || LocalPlayer.hero is not { } hero)
            return false;
        List<Mokuai> board = [.. hero.getControl<MopanControl>()!.getCells().Values.Select(cell => cell.item)];
        // The board is searched before the collection. Where the block was found also decides
        // whether a level is added below.
        Mokuai? placed = board.Find(block => block.uuid == e.uuid);
        if ((placed ?? collection.findMokuai(e.uuid)) is not { } block)
            return false;

        // The hero's board learns the new level only in a later frame.
        int level = block.level + (placed == null ? 0 : 1);
        // The board's blocks come first, and checkUnlockMaterials takes the first block that fits,
        // so this order can decide the result.
        List<Mokuai> owned = [.. board, .. collection.getMokuais()];
        QuestObjectParam param = objective.param;
        // The level must equal the goal, not just reach it: for goal 5, a block on the board that
        // still shows 4 passes, and one that shows 5 fails. Parameters that the objective lacks
        // arrive as null and pass.
        bool isReached = level == (byte)objective.getGoal()
            && isOfKind(block, param.getParam(QPT_MOKUAI_LIMIT)?.body.mokuaiLimit)
            && checkMaterials(owned, param.getParam(QPT_MOKUAI_MATERIALS)?.body.mokuaiMaterials)
            && checkUnlockMaterials(owned, param.getParam(QPT_MOKUAI_UNLOCK_MATERIALS)?.body.mokuaiUnloadMaterials);
        return isReached && objective.finish();
    }

    /// <summary>
    /// Shapes must agree node by node and in the same order. A block without a table row fails.
    /// </summary>
    private static bool isOfKind(Mokuai block, QuestParam.BODY.MokuaiLimit? wanted) =>
        wanted == null
        || (MokuaiReader.getInstance().getItem(block.id) is { } info
            && (info.quality, info.gemType) == (wanted.quality, wanted.color)
            && info.shapeNodes.SequenceEqual(wanted.shape));

    private static bool checkMaterials(List<Mokuai> owned, QuestParam.BODY.MokuaiMaterials? wanted) =>
        wanted == null || checkStock(owned, createFilter(wanted.color, wanted.quality, wanted.shape), wanted.count, wanted.fulfill);

    /// <summary>Compares the blocks that could unlock an attribute with how many that takes.</summary>
    private static bool checkUnlockMaterials(List<Mokuai> owned, QuestParam.BODY.MokuaiUnloadMaterials? wanted)
    {
        if (wanted == null)
            return true;
        // Only the first fitting block is examined, and of its attributes the first with the
        // wanted level is taken.
        MokuaiGenerateInfo? attribute = owned.Find(createFilter(wanted.color, wanted.quality, wanted.shape).checkCondition)?.attrs
            .Select(attr => MokuaiGenerateReader.getInstance().getItem(attr.generateID))
            .FirstOrDefault(info => info?.level == wanted.level);
        if (attribute == null)
            return false;

        // The attribute sets both the filter and the amount; the quest only says which way to
        // compare.
        var materials = new MokuaiCondition();
        attribute.conditions.ForEach(materials.add);
        return checkStock(owned, materials, attribute.itemCost, wanted.fulfill);
    }

    /// <summary>
    /// Both comparisons are strict: for an amount of 3, wantsMore needs at least 4 blocks, and
    /// otherwise at most 2 may fit.
    /// </summary>
    private static bool checkStock(List<Mokuai> owned, MokuaiCondition filter, int amount, bool wantsMore)
    {
        int count = owned.Count(filter.checkCondition);
        return wantsMore ? count > amount : count < amount;
    }

    private static MokuaiCondition createFilter(byte color, byte quality, List<byte> shape)
    {
        var filter = new MokuaiCondition();
        filter.updateColor((GEM_TYPE)color);
        filter.updateQuality((ITEM_QUALITY_TYPE)quality);
        filter.updateShape(shape);
        return filter;
    }
}

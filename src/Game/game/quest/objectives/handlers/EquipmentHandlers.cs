/*
 * Turns equipment events into progress for quest objectives. RegisterQuestEvent ties a handler to
 * an objective type and an event. The handlers for worn, owned and suit equipment hand over a
 * whole count, while those for forging, intensifying, replacing, inheriting and purifying only
 * decide in matches whether an event counts, and leave the counting to CountingHandler. The
 * objective's checkEquip and checkItem decide which items are wanted.
 */
using brav.vrk.battle.logic.equip.e;
using brav.vrk.item.e;
using static ProtoC.QuestObjectType;
using static ProtoC.QuestParamType;

namespace brav.vrk.quest;

[RegisterQuestEvent(QOT_EQUIP_ITEM, typeof(EquipItemEvent), listenRefresh: true)]
public sealed class onEquipItemEvent : QuestEventHandler<EquipItemEvent>
{
    protected override bool handle(EquipItemEvent e, QuestObject objective)
    {
        if (LocalPlayer.hero is not { } hero || e.caster != hero)
            return false;
        // Recounts everything worn instead of adding the item just put on, so equipping the same
        // item twice doesn't count it twice.
        var count = 0;
        foreach (Item item in hero.equip.items)
            if (objective.checkEquip(item) && item.body.equip.checkWearCondition(hero))
                count++;
        return objective.raiseTo(count);
    }
}

/// <summary>Counts what the hero wears, and the bound equipment in its bags and in the warehouse.</summary>
[RegisterQuestEvent(QOT_HAVE_EQUIP, typeof(BindEquipEvent), listenRefresh: true)]
public sealed class onBindEquipEvent : QuestEventHandler
{
    /// <summary>
    /// The event isn't read, so null will do: the count is made from the current items each time.
    /// </summary>
    public override bool onEvent(EventBase? e, QuestObject objective)
    {
        if (LocalPlayer.hero is not { } hero)
            return false;
        // Without an account the warehouse adds 0 and the hero's own items are still counted.
        int count = LocalPlayer.account?.warehouseControl.items.present().Count(isBoundAndWanted) ?? 0;
        // Worn items count even if they aren't bound, unlike those in the bag and the warehouse.
        foreach (Item item in hero.equip.items)
            if (objective.checkEquip(item))
                count++;
        foreach (Item item in hero.asHero().bag.items)
            if (isBoundAndWanted(item))
                count++;
        return objective.setTo(count);

        bool isBoundAndWanted(Item item) => item.isBind && objective.checkEquip(item);
    }
}

[RegisterQuestEvent(QOT_GET_SUIT, typeof(GetSuitEvent))]
public sealed class onGetSuitEvent : QuestEventHandler<GetSuitEvent>
{
    protected override bool handle(GetSuitEvent e, QuestObject objective) => LocalPlayer.isHero(e.handle) && objective.raiseTo(e.count);
}

[RegisterQuestEvent(QOT_FORGE, typeof(ForgeEquipEvent))]
public sealed class onForgeEquipEvent : CountingHandler<ForgeEquipEvent>
{
    protected override bool matches(ForgeEquipEvent e, QuestObject objective)
    {
        if (!e.isSuccess || e.item == null)
            return false;
        // A missing item type or IT_EQUIP leads to the equipment check. An objective that names
        // another type goes through checkItem instead.
        return objective.param.allows(QPT_ITEM_TYPE, (int)ITEM_TYPE.IT_EQUIP) ? objective.checkEquip(e.item) : objective.checkItem(e.item);
    }
}

[RegisterQuestEvent(QOT_INTENSIFY, typeof(AffixLevelUpEvent))]
public sealed class onIntensifyEvent : CountingHandler<AffixLevelUpEvent>
{
    protected override bool matches(AffixLevelUpEvent e, QuestObject objective) => e.code == 0 && objective.checkEquip(e.item);
}

[RegisterQuestEvent(QOT_REPLACE, typeof(ReplaceEvent))]
public sealed class onReplaceEvent : CountingHandler<ReplaceEvent>
{
    protected override bool matches(ReplaceEvent e, QuestObject objective) => objective.param.allows(QPT_REPLACE, e.replaceType);
}

[RegisterQuestEvent(QOT_INHERITAFFIX, typeof(AffixInheritEvent))]
public sealed class onInheriAffix : CountingHandler<AffixInheritEvent>
{
    protected override bool matches(AffixInheritEvent e, QuestObject objective) => e.code == 0;
}

[RegisterQuestEvent(QOT_PURIFY_EQUIP, typeof(PurifyEquipEvent))]
public sealed class onPurifyEquipEvent : CountingHandler<PurifyEquipEvent>
{
    protected override bool matches(PurifyEquipEvent e, QuestObject objective) => e.code == 0;
}

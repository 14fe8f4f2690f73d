/*
 * Updates the bag screen after events about equipment, skills, quick-use slots and attributes. The
 * nested classes are registered by attribute and give BagEventHandler two functions: one picks the
 * handle out of the event, the other acts on the screen. Results of wearing, taking off and
 * discarding run through the shared methods at the top; single skill and quick-use changes go to
 * the bar concerned, which is reached through of; the rest redraw the detail as a whole. The
 * functions are static and keep no state, so they work from the screen and the event alone.
 */
using brav.audio;
using brav.vrk.battle.logic.attribute.e;
using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.equip.e;
using static ProtoC.EquipControl;

namespace game.ui.uidata.bag;

// The results of the frame actions that change equipment, skills and quick-use slots.
public sealed partial class NormalBagUIDetail
{
    private static NormalBagUIDetail of(BagUIData screen) => screen.getDetail<NormalBagUIDetail>();

    private static void onWear(BagUIData screen, WearEquipEventContext wear)
    {
        // Relies on the screen having a hero while the event is handled.
        var hero = screen.m_hero!;
        // Runs for failed results too, so the slots show the hero's real state whatever the code
        // says.
        screen.updateUIDetail();
        switch (wear.wearCode)
        {
            case WearErrorCode.OK:
                UISfxModule.getInstance().playByName("changeEquip");
                // A worn item may have come from the bag, so the page on view is filled again, but
                // only after a success.
                screen.setupBagItem(screen.getCurrBagIndex());
                // The bag can be open when the tutorial sets the shoes flag. openTabButtons tests
                // that flag only while the page is being shown, so the Skill tab has to be added
                // here.
                if (hero.isNoviceWithout(TUTORIAL_FLAG.TF_EXCHANGE_SKILL) && hero.hasFlag(TUTORIAL_FLAG.TF_EQUIP_SHOES))
                    screen.showTabButton(BagUIData.Tab.Skill);
                break;
            // The source indexes lead to the refused item, whose conditions are then listed. If no
            // item is found there, the guard fails and the result falls through to the general
            // toast below.
            case WearErrorCode.ErrorCondition when hero.asHero().bag.findItem(wear.srcbagIndex, wear.srcitemIndex) is { } item:
                UISfxModule.getInstance().playByName("denyEquip");
                Toast.low(describeConditions(hero, item), ToastLength.Long);
                break;
            // Gives the remaining failures their usual text. ErrorDeleteItem is left out and
            // passes without a message.
            case not WearErrorCode.ErrorDeleteItem:
                BagUIUtils.toast(wear.wearCode);
                break;
        }
    }

    /// <summary>Lists what the item requires of its wearer, after the hero's abilities have lowered it.</summary>
    /// <remarks>The abilities aren't used up here: a screen must not change the battle.</remarks>
    private static string describeConditions(BattleUnit hero, Item item) =>
        TipsStringTable.BaseEquipTips_WearRequire.getText() + string.Join(", ",
            from condition in item.getGenerateInfo().conditionList
            let needed = hero.ability.getAbilityValue(
                ABILITY_TYPE.AT_EQUIPCONDITION, condition.value, null, autoReduce: false, null)
            select $"{BagUIUtils.getAttributeName(condition.type)}{BagStringTable.NormalBagUIDetail_Attain}{needed}");

    private static void onTakeOff(BagUIData screen, TakeOffEquipEventContext takeOff)
    {
        // Unlike onWear, this redraws nothing after a failure. Three failures are reported, and
        // codes not listed here pass silently.
        switch (takeOff.wearCode)
        {
            case WearErrorCode.OK:
                onWornItemGone(screen);
                // The item may have gone back to the bag, so its current page is refilled as well.
                // A discard skips this step, as it calls onWornItemGone directly.
                screen.setupBagItem(screen.getCurrBagIndex());
                break;
            case WearErrorCode.ErrorBagFull or WearErrorCode.ErrorInToBag or WearErrorCode.ErrorSkillCoolDown:
                Toast.low(BagUIUtils.getErrorText(takeOff.wearCode));
                break;
        }
    }

    private static void onWornItemGone(BagUIData screen)
    {
        // An open tip may still describe the item that has just left its slot.
        screen.hideAllTips();
        screen.updateUIDetail();
    }

    [RegisterEvent(typeof(WearEquipEvent))]
    public sealed class onWearEquipEvent() : BagEventHandler<WearEquipEvent>(
        static e => e.context.handle, static (screen, e) => onWear(screen, e.context));

    [RegisterEvent(typeof(TakeOffEquipEvent))]
    public sealed class onTakOffEquipEvent() : BagEventHandler<TakeOffEquipEvent>(
        static e => e.context.handle, static (screen, e) => onTakeOff(screen, e.context));

    [RegisterEvent(typeof(ExchangeEquipEvent))]
    public sealed class onExchangeEquipEvent() : BagEventHandler<ExchangeEquipEvent>(
        static e => e.handle, static (screen, _) => screen.updateUIDetail());

    [RegisterEvent(typeof(DIscardEquipEvent))]
    public sealed class onDiscardEquipEvent() : BagEventHandler<DIscardEquipEvent>(
        static e => e.context.handle, static (screen, _) => onWornItemGone(screen));

    [RegisterEvent(typeof(UpdateAttributeEvent))]
    public sealed class onUpdateAttributeEvent() : BagEventHandler<UpdateAttributeEvent>(
        static e => e.context.handle, static (screen, _) => screen.updateUIDetail());

    /// <summary>
    /// Passes on the index of the changed slot, so the skill bar can update without a redraw of the
    /// whole detail.
    /// </summary>
    [RegisterEvent(typeof(EquipSkillEvent))]
    public sealed class onEquipSkillEvent() : BagEventHandler<EquipSkillEvent>(
        static e => e.context.handle, static (screen, e) => of(screen).m_skillBar.onEquipped(e.context.slotIndex));

    /// <summary>
    /// An exchange involves more than one slot, so the whole detail is redrawn instead of passing
    /// on a single index.
    /// </summary>
    [RegisterEvent(typeof(ExchangeSkillEvent))]
    public sealed class onExchangeSkillEvent() : BagEventHandler<ExchangeSkillEvent>(
        static e => e.handle, static (screen, _) => screen.updateUIDetail());

    [RegisterEvent(typeof(EquipSkillItemEvent))]
    public sealed class onEquipSkillItemEvent() : BagEventHandler<EquipSkillItemEvent>(
        static e => e.context.handle, static (screen, e) => of(screen).m_quickUseBar.onChanged(e.context.slotIndex));

    [RegisterEvent(typeof(ExchangeSkillItemEvent))]
    public sealed class onExchangeSkillItemEvent() : BagEventHandler<ExchangeSkillItemEvent>(
        static e => e.context.handle, static (screen, e) => of(screen).m_quickUseBar.onChanged(e.context.dstSlotIndex));
}

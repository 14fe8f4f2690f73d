using brav.vrk.battle.logic.equip.e;
using brav.vrk.battle.logic.validate;
using brav.vrk.item;
using static ProtoC.TUTORIAL_FLAG;

namespace brav.vrk.battle.logic.framesynchr.command;

// Wearing equipment, and putting its skills on the skill bar.
public static partial class Cmd_Frame
{
    public static void onWearEquip(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero)
            return;

        ProtoC.Action.BODY.WearEquip wear = action.body.wearEquip;
        if (hero.asHero().bag.getBagByIndex(wear.bagIndex)?.getItem(wear.itemPos) is not { } item)
        {
            hero.asHero().noteViolation("wear not exist equip;");
            return;
        }

        EquipControl.WearErrorCode code = hero.equip.wearEquip((EQUIP_SLOT_TYPE)wear.slot, item, wear.bagIndex);
        if (code == EquipControl.WearErrorCode.OK)
        {
            onOutfitChanged(hero);
            EventModule.raise<BindEquipEvent>(); // its objectives count what is worn, too
            advanceWearTutorial(hero, (EQUIP_SLOT_TYPE)wear.slot);
        }

        EventModule.raise<WearEquipEvent>(e =>
        {
            (e.context.wearCode, e.context.handle) = (code, hero.handle);
            (e.context.srcbagIndex, e.context.srcitemIndex, e.context.dstSlotType) = (wear.bagIndex, wear.itemPos, wear.slot);
        });
    }

    public static void onTakeOffEquip(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero)
            return;

        var slot = (EQUIP_SLOT_TYPE)action.body.takeOffEquip.slot;
        EquipControl.WearErrorCode code = hero.equip.takeOffEquipToBag(slot);
        if (code == EquipControl.WearErrorCode.OK)
            hero.attribute.setDuty();
        EventModule.raise<TakeOffEquipEvent>(e =>
        {
            (e.context.wearCode, e.context.handle) = (code, hero.handle);
            (e.context.slot, e.context.srcbagIndex) = (slot, action.body.takeOffEquip.bagIndex);
        });
    }

    public static void onExchangeEquip(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero)
            return;

        ProtoC.Action.BODY.ExchangeEquip exchange = action.body.exchangeEquip;
        if (hero.equip.exchangeEquip((EQUIP_SLOT_TYPE)exchange.srcSlot, (EQUIP_SLOT_TYPE)exchange.dstSlot))
            hero.attribute.setDuty();
        EventModule.raise<ExchangeEquipEvent>(e => e.handle = hero.handle);
    }

    /// <summary>Destroys a worn item that is bound, and drops one that isn't.</summary>
    public static void onDiscardEquip(Battle battle, uint frame, ProtoC.Action action)
    {
        if (findHero(battle, action.PlayerID) is not { } hero
            || hero.equip.equips.at(action.body.discardEquip.slot) is not { } item)
            return;
        if (!item.isBind && battle.validate.isLocked(action.PlayerID))
        {
            showItemsLocked(battle, action.PlayerID);
            return;
        }

        var slot = (EQUIP_SLOT_TYPE)action.body.discardEquip.slot;
        if (hero.equip.checkTakeOffEquip(slot) != EquipControl.WearErrorCode.OK)
            return;

        hero.equip.takeOffEquip(slot);
        hero.attribute.setDuty();
        if (!item.isBind)
            dropOnGround(hero, item, hero.location.position);
        EventModule.raise<DIscardEquipEvent>(e => e.context.handle = hero.handle);
    }

    public static void onEquipSkill(Battle battle, uint frame, ProtoC.Action action)
    {
        ProtoC.Action.BODY.EquipSkill equip = action.body.equipSkill;
        if (findHero(battle, action.PlayerID) is not { } hero || !isSkillBarSlot(equip.slotIndex) || hero.skill.isHeld(equip.slotIndex))
            return;
        if (hero.equip.findSkill((EQUIP_SLOT_TYPE)equip.equipSlotIndex, equip.skillID) is not { } skill)
        {
            hero.asHero().noteViolation("equip skill;");
            debuger.log("DebugCommand---PlayID:{0},Frame{1},reson:UseSkillID:{2}", action.PlayerID, frame, equip.skillID);
            return;
        }

        // The level is the item's, whatever the sender claims.
        var level = (byte)skill.skillLevel;
        if (!hero.skill.setSlot(equip.slotIndex, equip.skillID, level, equip.equipSlotIndex, canReduplicate: false))
            return;

        setFlagOnce(hero, TF_EXCHANGE_SKILL);
        EventModule.raise<EquipSkillEvent>(e =>
        {
            (e.context.slotIndex, e.context.newSkillID, e.context.level) = (equip.slotIndex, equip.skillID, level);
            (e.context.equipSlotIndex, e.context.handle) = (equip.equipSlotIndex, hero.handle);
        });
    }

    public static void onExchangeSkill(Battle battle, uint frame, ProtoC.Action action)
    {
        (byte from, byte to) = (action.body.exchangeSkill.srcSlotIndex, action.body.exchangeSkill.dstSlotIndex);
        if (findHero(battle, action.PlayerID) is not { } hero || !isSkillBarSlot(from) || !isSkillBarSlot(to))
            return;

        if (hero.skill.getSlot(from)!.getInfo() == null)
        {
            if (ValidateModule.getInstance().enable)
                ValidateModule.getInstance().addLog(VALIDATE_LOG_TYPE.VLT_WARNING,
                    $"[{battle.id}] invalidate exchange skill, player = {battle.playerControl.getPlayerDataByPlayerId(action.PlayerID)!.roleId}");
            return;
        }
        if (!hero.skill.isHeld(from) && !hero.skill.isHeld(to) && hero.skill.exchangeSlots(from, to))
            EventModule.raise<ExchangeSkillEvent>(e => e.handle = hero.handle);
    }

    /// <summary>Has no effect: gems are placed by choosing a gem plan.</summary>
    public static void onEquipGem(Battle battle, uint frame, ProtoC.Action action) { }

    /// <summary>The slots that a player may assign. The others hold the normal attack and special skills.</summary>
    private static bool isSkillBarSlot(byte index) =>
        index is > SkillControl.NORMAL_SKILL_SLOT_INDEX and <= SkillControl.BONUS_SKILL_SLOT_INDEX;

    private static void advanceWearTutorial(BattleUnit hero, EQUIP_SLOT_TYPE slot)
    {
        TutorialControl tutorial = hero.asHero().tutorialControl;
        bool isWeapon = slot == EQUIP_SLOT_TYPE.EST_MAIN_WEAPON;
        if (isInNoviceTutorial(hero))
        {
            if (slot == EQUIP_SLOT_TYPE.EST_SHOES)
                setFlagOnce(hero, TF_EQUIP_SHOES);
            else if (isWeapon)
                setFlagOnce(hero, tutorial.hasFlag(TF_EQUIP_WEAPON) ? TF_EXCHANGE_WEAPON : TF_EQUIP_WEAPON);
        }
        if (isWeapon && hero.getBattle().floor.isNormalFirstLevel() && tutorial.hasFlag(TF_PICK_NOVICE_EQUIP))
            setFlagOnce(hero, TF_WEAR_NOVICE_EQUIP);
    }

    private static bool isInNoviceTutorial(BattleUnit hero) =>
        hero.getBattle().floor.isNoviceLevel() && !hero.asHero().tutorialControl.hasFlag(TF_NOVICE);

    private static void setFlagOnce(BattleUnit hero, TUTORIAL_FLAG flag)
    {
        if (!hero.asHero().tutorialControl.hasFlag(flag))
            hero.asHero().tutorialControl.setFlag(flag);
    }
}

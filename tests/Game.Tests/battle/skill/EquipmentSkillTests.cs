/*
 * Checks how the skill slots of a hero follow the items it wears and the ReplaceSkillLogic
 * templates that run on it. The tests fill the bag, wear items and then read the slots through
 * checkSlots, which first runs checkSkillValid, the call that brings the slots in line with the
 * equipment. Templates are started through start as a combine script and need no step to take
 * effect. carryOn replays the change of floor, where stored slots are laid over the server's list.
 */
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.templates;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.EQUIP_SLOT_TYPE;

namespace Game.Tests.battle.skill;

public sealed class EquipmentSkillTests : HeroItemsFixture
{
    /// <summary>
    /// The ids are ushort constants, so an array of these alone must be written as new int[] to fit
    /// the int[] parameters below; a literal 0 among them already makes it an int[].
    /// </summary>
    private const ushort SLASH = 1;
    private const ushort FIRE = 2;
    private const ushort ICE = 3;
    private const ushort STORM = 4;

    public EquipmentSkillTests()
    {
        Put([.. new[] { SLASH, FIRE, ICE, STORM }.Select(id => new SkillInfo { id = id, name = new(), desc = new(), templatePath = "" })]);
        // The skill is set on the generate info, not on this item, which is dropped. Swords
        // created later therefore bring SLASH, which the tests expect in slot 0.
        item(SWORD).getGenerateInfo().normalSkill.skillID = SLASH;
    }

    [Fact]
    public void Slots_follow_the_worn_items_and_hold_each_skill_once()
    {
        fill(0, withSkills(SWORD, FIRE), withSkills(SHIELD, FIRE, ICE), item(GREATSWORD));

        wear(0, EST_MAIN_WEAPON);
        wear(1, EST_ASSISTANT_WEAPON);
        // Sword and shield both offer FIRE, yet it takes one slot, and ICE moves up behind it.
        Assert.Equal([SLASH, FIRE, ICE, 0], checkSlots());

        wear(2, EST_MAIN_WEAPON);
        // The greatsword brings no skill here. ICE came from the shield alone, so its empty slot
        // shows that the shield has stopped counting too, though only the main weapon was put on.
        Assert.Equal([0, 0, 0, 0], checkSlots());
    }

    [Fact]
    public void A_weapon_whose_skill_cools_down_stays_on_after_it_has_changed_hands()
    {
        fill(0, withSkills(SWORD, FIRE));
        wear(0, EST_MAIN_WEAPON);
        hero.skill.checkSkillValid();
        hero.skill.slots.First(slot => slot.id == FIRE).resetSkillCD(5000);

        var hands = new ProtoC.Action.BODY { exchangeEquip = new() { srcSlot = (byte)EST_MAIN_WEAPON, dstSlot = (byte)EST_ASSISTANT_WEAPON } };
        execute(action(ActionType.AT_EXCHANGE_EQUIP, hands));
        step(battle);
        // Runs the check again after the exchange: the cooling FIRE now has to count for the
        // assistant hand, or the sword could be taken off there.
        hero.skill.checkSkillValid();

        Assert.Equal(EquipControl.WearErrorCode.ErrorSkillCoolDown, hero.equip.checkTakeOffEquip(EST_ASSISTANT_WEAPON));
    }

    /// <summary>The hero's items offer fire and ice, which lie in slots 1 and 2.</summary>
    [Theory]
    [InlineData(1, STORM, true, new[] { SLASH, STORM, ICE, 0 }, new[] { SLASH, FIRE, ICE, 0 })]
    [InlineData(1, STORM, false, new int[] { SLASH, STORM, ICE, FIRE }, new int[] { SLASH, STORM, ICE, FIRE })]
    [InlineData(1, 0, true, new[] { SLASH, 0, ICE, 0 }, new[] { SLASH, FIRE, ICE, 0 })]
    [InlineData(1, 0, false, new[] { SLASH, 0, ICE, FIRE }, new[] { SLASH, 0, ICE, FIRE })] // not filled again
    [InlineData(1, ICE, true, new[] { SLASH, ICE, FIRE, 0 }, new[] { SLASH, FIRE, ICE, 0 })]
    [InlineData(1, ICE, false, new[] { SLASH, ICE, FIRE, 0 }, new[] { SLASH, ICE, FIRE, 0 })]
    [InlineData(3, FIRE, true, new[] { SLASH, 0, ICE, FIRE }, new[] { SLASH, FIRE, ICE, 0 })]
    public void A_template_puts_a_skill_into_a_slot_for_a_time_or_for_good(byte slot, int skill, bool autoRevert, int[] during, int[] after)
    {
        fill(0, withSkills(SWORD, FIRE, ICE));
        wear(0, EST_MAIN_WEAPON);
        checkSlots();

        // With STORM put into slot 1, FIRE is pushed out. If the change is for good, FIRE returns
        // in the free slot 3, as the sword still offers it; with autoRevert slot 3 stays 0,
        // because FIRE is due back in slot 1. ICE is already in slot 2, so it swaps places with
        // FIRE.
        Skill script = start(new ReplaceSkillLogic { slot = slot, skillID = (ushort)skill, autoRevert = autoRevert, length = 1000 });
        Assert.Equal(during, checkSlots());
        // The second check must change nothing; a check that refilled slots from the items would
        // undo the template here.
        Assert.Equal(during, checkSlots());

        script.forceStop();
        step(battle);
        Assert.Equal(after, checkSlots());
        carryOn();
        Assert.Equal(after, checkSlots());
    }

    [Theory]
    [InlineData(STORM)]
    [InlineData(FIRE)]
    public void The_fifth_slot_is_open_for_what_a_template_has_put_there(ushort skill)
    {
        fill(0, withSkills(SWORD, FIRE));
        wear(0, EST_MAIN_WEAPON);
        checkSlots();
        // No ability opens the slot in this test, so the template alone must do it, both for
        // STORM, which no item offers, and for FIRE, which already lies in slot 1.
        start(new ReplaceSkillLogic { slot = SkillControl.BONUS_SKILL_SLOT_INDEX, skillID = skill });

        Assert.True(hero.skill.isOpen(SkillControl.BONUS_SKILL_SLOT_INDEX));
        Assert.Equal(SkillControl.UseSkillErrorCode.OK, hero.skill.canUseSkill(SkillControl.BONUS_SKILL_SLOT_INDEX));
    }

    /// <summary>Earlier versions stored the skill that covered another one for a time.</summary>
    [Fact]
    public void A_lent_skill_of_an_old_save_is_not_kept()
    {
        hero.skill.restoreSlots([new() { index = 1, id = STORM, level = 1, equipSlotIndex = SkillSlot.INVALID_INDEX }]);

        Assert.Equal(0, hero.skill.slots[1].id);
    }

    private Skill start(SkillTemplateBase template)
    {
        var script = new SkillInfoEx { type = SKILL_TYPE.ST_COMBINE };
        script.getInfo().templatePath = "";
        template.active = 1;
        script.setTemplates([template]);
        var context = new SkillUseContext();
        context.setSelf(hero, hero);
        return battle.skillPool.addSkillCombine(script, context, parent: null, level: 1)!;
    }

    /// <summary>Restores the slots as on the next floor, where the server's list comes first.</summary>
    private void carryOn()
    {
        var saved = new Pool<EquipedSkill>();
        // Stores first, since setSlots overwrites the slots with the server's list; restoreSlots
        // then has to bring back what that list lacks.
        hero.skill.storeSlots(saved);
        hero.skill.setSlots(hero.skill.equipedSlots);
        hero.skill.restoreSlots(saved.present());
    }

    private static Item withSkills(uint id, params ushort[] skills)
    {
        Item equip = item(id);
        foreach (ushort skill in skills)
            equip.body.equip.skillList.Add(new SkillDetail { skillID = skill, skillLevel = 1 });
        return equip;
    }

    private IEnumerable<int> checkSlots()
    {
        // Runs at once, even when the caller drops the result, while the ids are read only on
        // enumeration. Take(4) leaves out the bonus slot.
        hero.skill.checkSkillValid();
        return hero.skill.slots.Take(4).Select(slot => (int)slot.id);
    }
}

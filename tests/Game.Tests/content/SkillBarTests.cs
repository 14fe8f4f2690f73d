using game.ui.uidata.bag;
using LocalServer.Game;
using static ProtoC;
using static ProtoC.EQUIP_SLOT_TYPE;

namespace Game.Tests.content;

/// <summary>
/// The skill bar under random orders of everything that changes it. Some boots replace the roll by Blinkstep, wherever it
/// lies; a Bottled Storm takes the fifth slot; and some boots open that slot.
/// </summary>
public sealed class SkillBarTests : ClientFixture
{
    private const int STEPS = 60;
    private const int FIFTH = SkillControl.BONUS_SKILL_SLOT_INDEX;
    private const ushort WHIRL = 11, LEAP = 12, WARD = 34, ROLL = 32, BLINKSTEP = 38, BOTTLED_LIGHTNING = 28, CHAIN_LIGHTNING = 23;
    private const uint BLINKSTEP_HABIT = 435, STORM = 410, FIFTH_SPELL = 163;
    private const int PATCHED_ARMOR = 111; // a rule of EquipGenerateRuleInfo
    private const int STORM_STAFF = 1007, WORN_BOOTS = 1151, WIND_BOOTS = 1152;

    /// <summary>The hero's own skills by slot, which the replacing ones cover.</summary>
    private readonly ushort[] m_own = new ushort[FIFTH + 1];

    private static SkillControl bar => hero.skill;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_bar_follows_the_equipment_and_the_player(int seed)
    {
        enterCamp();
        arrange(player =>
        {
            player.Detail.level = 60;
            player.Inventory.Put(Slot.Worn(EST_MAIN_WEAPON), equipment(STORM_STAFF, skills: [21, 22, CHAIN_LIGHTNING, 24]));
            player.Inventory.Put(Slot.Worn(EST_SHOES), equipment(WIND_BOOTS, hasBlinkstep: true, ROLL));
            player.Inventory.Add(equipment(WIND_BOOTS, hasBlinkstep: false, ROLL));
            player.Inventory.Add(equipment(WORN_BOOTS, hasBlinkstep: true, ROLL));
            player.Inventory.Add(equipment(WORN_BOOTS));
        });
        reenterCamp(); // the hero has its level now
        for (var i = 1; i <= FIFTH; i++)
            m_own[i] = bar.equipedSlots[i].id;

        var random = new Random(seed);
        var steps = new List<string>();
        for (var i = 0; i < STEPS; i++)
        {
            steps.Add(play(random));
            Assert.True(expected().SequenceEqual(shown()),
                $"{string.Join(" ", expected())} became {string.Join(" ", shown())} after: {string.Join(", ", steps.TakeLast(8))}");
        }
    }

    /// <summary>The boots open the fifth slot, and a recalculation ends and restarts their Blinkstep.</summary>
    [Fact]
    public void A_skill_stays_in_the_fifth_slot_although_another_is_free()
    {
        const ushort SPELL = 21;
        enterCamp();
        arrange(player =>
        {
            player.Detail.level = 60;
            player.Inventory.Put(Slot.Worn(EST_MAIN_WEAPON), equipment(STORM_STAFF, skills: SPELL));
            player.Inventory.Put(Slot.Worn(EST_SHOES), equipment(WIND_BOOTS, hasBlinkstep: true, ROLL));
        });
        reenterCamp();
        var free = bar.getSlotIndexBySkillID(SPELL);
        BagCommand.sendExchangeSkillCommand(free, FIFTH);
        settle();
        hero.attribute.setDuty();
        runSeconds(0.3f);
        Assert.Equal((0, SPELL), (bar.slots[free].id, bar.slots[FIFTH].id));
    }

    /// <summary>An armour without a skill takes the place of the hero's own, whose ward leaves the bar to another skill.</summary>
    [Theory]
    [InlineData("wear", WARD, LEAP)]
    [InlineData("wear, go on", WARD, LEAP)]
    [InlineData("wear, change back", WARD, LEAP)]
    [InlineData("wear, change back, go on", WARD, LEAP)]
    [InlineData("choose the roll, wear", WARD, ROLL)]
    [InlineData("exchange, wear", LEAP, WARD)]
    [InlineData("bind, wear", ROLL, LEAP)]
    public void Skills_return_to_their_slots_after_a_found_piece_is_lost(string steps, ushort first, ushort third)
    {
        enterCamp();
        goToFloor(1);
        Item armor = server.Items.CreateEquipment(PATCHED_ARMOR);
        (armor.bagIndex, armor.pos, armor.isBind) = (0, 9, false);
        arrange(player => player.Act(ActionType.AT_SERVER_UPDATE_UNIT_ITEM, new ProtoC.Action.BODY.ServerUpdateUnitItem { item = armor }));
        foreach (var step in steps.Split(", "))
        {
            switch (step)
            {
                case "bind":
                    sendLine("bindAll");
                    break;
                case "choose the roll":
                    BagCommand.sendEquipSkillCommand(slotIndex: 3, ROLL, skillLevel: 1, (byte)EST_SHOES);
                    break;
                case "exchange":
                    BagCommand.sendExchangeSkillCommand(srcSlot: 1, dstSlot: 3);
                    break;
                case "go on":
                    goToFloor(2);
                    break;
                default: // The bag now has the other armour where this one was.
                    BagCommand.sendWearEquipCommand(armor.pos, (byte)EST_CLOTHES, armor.bagIndex);
                    break;
            }
            runSeconds(1);
        }

        goHome();
        Assert.Equal([first, WHIRL, third], shown().Take(3));
        reenterCamp();
        Assert.Equal([first, WHIRL, third], shown().Take(3));
    }

    private static IEnumerable<ushort> shown() => bar.slots.Skip(1).Take(FIFTH).Select(static slot => slot.id);

    private static bool isHeld(int slot) => slot == FIFTH && hero.buff.hasBuff(STORM);

    private Item equipment(int itemID, bool hasBlinkstep = false, params ushort[] skills)
    {
        Item item = server.Items.Create(itemID);
        item.isBind = true;
        Item.BODY.Equip equip = item.body.equip;
        equip.presetBuffList.Clear();
        if (hasBlinkstep)
            equip.presetBuffList.Add((int)BLINKSTEP_HABIT);
        if (itemID == WIND_BOOTS)
            equip.presetAbilitytList.Add(new EquipAbility { abilityID = FIFTH_SPELL, level = 1 });
        equip.skillList.Clear();
        foreach (var skill in skills)
            equip.skillList.Add(new SkillDetail { skillID = skill, skillLevel = 1 });
        return item;
    }

    /// <summary>Takes a random step, also in <see cref="m_own"/>, and returns what it was.</summary>
    private string play(Random random)
    {
        var (from, to) = (random.Next(1, FIFTH + 1), random.Next(1, FIFTH + 1));
        var isOnFloor = !battle.floor.isLobby();
        switch (random.Next(14))
        {
            case 0 or 1 or 2 or 3 when bar.isOpen(from) && bar.isOpen(to):
                if (m_own[from] != 0 && !isHeld(from) && !isHeld(to))
                    (m_own[from], m_own[to]) = (m_own[to], m_own[from]);
                BagCommand.sendExchangeSkillCommand(from, to);
                settle();
                return $"drag {from} to {to}";
            case 4 or 5 when bar.isOpen(to):
                var offers = hero.equip.getEquipSkills();
                EquipedSkill skill = offers.GetAt(random.Next(offers.Count)).Value[0];
                var text = $"put {skill.id} into {to}";
                if (!isHeld(to))
                    put(skill.id, to);
                BagCommand.sendEquipSkillCommand((byte)to, skill.id, skill.level, skill.equipSlotIndex);
                settle();
                return text;
            case 6 or 7 or 8 when isOnFloor:
                var boots = hero.asHero().bag.fetchItems(static item => item.id is WORN_BOOTS or WIND_BOOTS);
                Item chosen = boots[random.Next(boots.Count)];
                BagCommand.sendWearEquipCommand(chosen.pos, (byte)EST_SHOES, chosen.bagIndex);
                settle();
                return "change boots";
            case 9 when isOnFloor && hero.equip.getEquip(EST_SHOES) != null:
                BagCommand.sendTakeoffEquipCommand(bagIndex: 0, (int)EST_SHOES);
                settle();
                return "take the boots off";
            case 10 when isOnFloor:
                var isDrunk = hero.buff.hasBuff(STORM);
                sendLine($"{(isDrunk ? "removebuff" : "addbuff")} {STORM}");
                settle();
                return isDrunk ? "end the storm" : "drink a storm";
            case 11 when isOnFloor:
                sendLine("killself");
                runSeconds(1);
                sendLine("revive");
                runSeconds(1);
                return "die";
            case 12:
                restartClient();
                if (isOnFloor)
                    beginSignIn();
                else
                    enterCamp();
                awaitArrival();
                return "restart";
            case 13 when isOnFloor:
                goHome();
                return "go home";
            default:
                goToFloor(random.Next(1, 4));
                return "go to a floor";
        }
    }

    private void put(ushort skill, int slot)
    {
        if (Array.IndexOf(m_own, skill) is >= 0 and var other)
            m_own[other] = m_own[slot];
        m_own[slot] = skill;
    }

    /// <summary>Drops what the equipment no longer offers, fills the free slots, and covers the replaced skills.</summary>
    private IEnumerable<ushort> expected()
    {
        ushort[] offers = [.. hero.equip.getEquipSkills().Keys.Select(static id => (ushort)id)];
        for (var i = 1; i <= FIFTH; i++)
            m_own[i] = offers.Contains(m_own[i]) ? m_own[i] : (ushort)0;
        foreach (var skill in offers)
        {
            int[] open = [.. Enumerable.Range(1, FIFTH).Where(bar.isOpen)];
            if (open.All(slot => m_own[slot] != skill) && Array.Find(open, slot => m_own[slot] == 0 && !isHeld(slot)) is > 0 and var free)
                put(skill, free);
        }
        return Enumerable.Range(1, FIFTH).Select(slot =>
            isHeld(slot) ? BOTTLED_LIGHTNING : m_own[slot] == ROLL && hero.buff.hasBuff(BLINKSTEP_HABIT) ? BLINKSTEP : m_own[slot]);
    }
}

/*
 * Checks how the hero's damage range and attack interval follow from what it holds in its two
 * weapon slots. The constructor loads the item kinds, their generation rules and the global base
 * values; each test then fills slots through wear and reads the result from hero.attribute. Items,
 * kinds and rules are joined by number, so a constant such as SWORD serves as the id of all three.
 */
using brav.vrk.common.etc;
using static ProtoC;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace Game.Tests.battle.attribute;

public class WeaponTests : BattleFixture
{
    private const int NONE = 0;
    private const int SWORD = 1;
    private const int DAGGER = 2;
    private const int SHIELD = 3;
    private const int BARE_SHIELD = 4;
    private const int TOY = 5;

    public WeaponTests()
    {
        Put(kind(SWORD, EQUIP_TYPE.ET_ONE_HAND_SWORD), kind(DAGGER, EQUIP_TYPE.ET_DAGGER), kind(SHIELD, EQUIP_TYPE.ET_SHIELD),
            kind(BARE_SHIELD, EQUIP_TYPE.ET_SHIELD), kind(TOY, EQUIP_TYPE.ET_DAGGER));
        // The last two rules get an empty damage list, which the BARE_SHIELD and TOY cases depend
        // on.
        Put(rule(SWORD, 5, 9), rule(DAGGER, 3, 7), rule(SHIELD, 1, 1), rule(BARE_SHIELD), rule(TOY));
        GlobalConfigReader config = GlobalConfigReader.getInstance();
        config.hero_base_min_dmg = 2;
        config.hero_base_max_dmg = 4;
        config.hero_base_aspd = 100;
        config.dual_wield_main_damage = 60;
        config.dual_wield_assistant_damage = 40;
    }

    /// <summary>
    /// Each hand's share is rounded down before the two are added: SWORD with DAGGER gives 60% of 5
    /// and 9, so 3 and 5, plus 40% of 3 and 7, so 1 and 2. A shield leaves the sword's range whole,
    /// while a dagger without damage brings the total to 1 and 1.
    /// </summary>
    [Theory]
    [InlineData(NONE, NONE, 2, 4)]
    [InlineData(SWORD, NONE, 5, 9)]
    [InlineData(SWORD, DAGGER, 3 + 1, 5 + 2)]
    [InlineData(NONE, DAGGER, 0 + 1, 1 + 2)]
    [InlineData(SWORD, SHIELD, 5, 9)]
    [InlineData(SWORD, BARE_SHIELD, 5, 9)]
    [InlineData(SWORD, TOY, 1, 1)]
    public void Damage_combines_the_weapons_in_both_hands(int main, int assistant, int min, int max)
    {
        wear(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, main);
        wear(EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON, assistant);
        Assert.Equal((min, max), (hero.attribute.getRunAttribute(PHYSICAL_MIN_DMG), hero.attribute.getRunAttribute(PHYSICAL_MAX_DMG)));
    }

    [Fact]
    public void Speed_shortens_the_time_between_attacks()
    {
        hero.attribute.setAttrChange(ATTACK_SPEED_INCREASE, 100_000, 0);
        // Read before the sword goes on, because the same bonus gives 5,000 with empty hands.
        Assert.Equal(5_000, hero.attribute.getRunAttribute(ATTACK_SPEED));
        wear(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, SWORD);
        Assert.Equal(50, hero.attribute.getRunAttribute(ATTACK_SPEED));
    }

    private void wear(EQUIP_SLOT_TYPE slot, int item)
    {
        hero.equip.setSlotValid(slot, true);
        // NONE makes the slot valid but puts nothing in it.
        if (item != NONE)
            hero.equip.equips[(int)slot] = new Item
            {
                id = (uint)item,
                type = (byte)ITEM_TYPE.IT_EQUIP,
                body = new() { equip = new() { generateID = item } },
            };
    }

    private static ItemInfo kind(uint id, EQUIP_TYPE type) => new()
    {
        id = id,
        name = new(),
        desc = new(),
        application = new(),
        type = (byte)ITEM_TYPE.IT_EQUIP,
        body = new() { equip = new() { type = (byte)type, atkInterval = 1000 } },
    };

    private static EquipGenerateRuleInfo rule(uint id, params List<int> damage) =>
        new() { id = id, itemID = id, damageList = damage, normalSkill = new() };
}

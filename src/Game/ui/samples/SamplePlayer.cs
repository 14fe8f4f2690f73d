/*
 * Builds the player that samples share. signIn fills GameDataCenter with an account and its
 * character; inCamp and onFloor make a sample battle and pass it to outfit, which equips the hero
 * and fills the bag. Name, level and money are written by describe to both the stored character
 * and the battle's hero, so the two agree.
 */
using brav.vrk.account;
using brav.vrk.item;
using game.ui.uidata.battle;
using static ProtoC.EQUIP_SLOT_TYPE;

namespace game.ui.samples;

/// <summary>The player whom all samples show: signed in without a server, some way into the game, with money and a filled bag.</summary>
public static class SamplePlayer
{
    public const int USER_ID = 10_086;
    public const string NICKNAME = "提灯的阿烬";
    public const ushort LEVEL = 12;

    private const int BEST_FLOOR = 16;

    // Equipment is named by the rule that generates it, everything else by its item.
    private static readonly (EQUIP_SLOT_TYPE slot, int rule)[] WORN =
    [
        (EST_MAIN_WEAPON, 3),
        (EST_ASSISTANT_WEAPON, 102),
        (EST_CLOTHES, 112),
        (EST_HEAD, 122),
        (EST_GLOVES, 174),
        (EST_RINGONE, 201),
    ];

    private static readonly int[] SPARE_EQUIPMENT = [4, 5, 9, 17, 113, 183, 142, 152, 203, 212];

    private static readonly (int itemID, uint count)[] SUPPLIES =
        [(2101, 12), (2102, 5), (2201, 48), (2202, 20), (2203, 7), (2501, 10), (2602, 1)];

    /// <summary>
    /// Reads the data centre each time, so it is valid only while an account is set there, as after
    /// signIn.
    /// </summary>
    public static Account account => GameDataCenter.getInstance().currentAccount!;

    public static Character character => GameDataCenter.getInstance().currentCharacter!;

    /// <summary>Sets up the account and its selected character, without a battle.</summary>
    public static Account signIn()
    {
        // A second start would register every handler twice.
        if (!EventModule.getInstance().isStarted())
            EventModule.getInstance().start();
        var center = GameDataCenter.getInstance();
        // Clears what an earlier sample left before the new account goes in.
        center.clear();
        center.currentAccount = new Account
        {
            userID = USER_ID,
            isLogin = true,
            topLevel = 60,
            topDifficult = (byte)DIFFICULTY_TYPE.DT_NORMAL,
            selectWorldID = 1,
            selectCharacterIndex = 0,
            userData = new() { userID = USER_ID, mcash = 2_680, tcash = 340, fcash = 1_200, vcash = 98 },
        };
        center.currentCharacter = new Character
        {
            charData = new()
            {
                nickname = NICKNAME,
                level = LEVEL,
                maxFloorData = [new() { type = (byte)DIFFICULTY_TYPE.DT_NORMAL, floor = BEST_FLOOR }],
            },
        };
        // The account gets the same object that is the current character, so a change through
        // either shows in both. Both must be assigned by now, as the two properties read them
        // back.
        account.addCharacter(character);
        describe(character.getCharDetailData());
        return account;
    }

    /// <summary>Signs in and puts the equipped hero into the camp.</summary>
    public static SampleBattle inCamp() => outfit(SampleBattle.inCamp());

    public static SampleBattle onFloor(uint floor) => outfit(SampleBattle.onFloor(floor));

    private static void describe(CharacterDetailData detail)
    {
        detail.nickname = NICKNAME;
        detail.level = LEVEL;
        detail.gcash = 128_450;
        detail.rcash = 3;
    }

    /// <summary>
    /// Items are created with the battle's own random generator, one after another, so changing the
    /// order or number of entries in the lists can change what the later items roll.
    /// </summary>
    public static SampleBattle outfit(SampleBattle sample)
    {
        var hero = sample.hero;
        var random = sample.battle.randomGenerator;
        var count = 0;
        describe(hero.asHero().charDetailData);
        foreach (var (slot, rule) in WORN)
            hero.equip.setItem(slot, own(ItemManager.createItemByGenerater(rule, random)!, 1));
        // The weapon type and attributes are worked out from the equipment, so this follows the
        // last setItem.
        hero.equip.checkWeaponType();
        hero.attribute.setDuty();
        hero.attribute.reCalcBaseAttr(isFromBuff: false, useCombine: false);
        // Must come after the recalculation; otherwise the hero would have the maximum from before
        // its equipment.
        hero.attribute.hp = hero.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP);
        foreach (var rule in SPARE_EQUIPMENT)
            hero.asHero().bag.putItemIntoBagEx(own(ItemManager.createItemByGenerater(rule, random)!, 1), BagControl.ANY_BAG);
        foreach (var (itemID, pile) in SUPPLIES)
            hero.asHero().bag.putItemIntoBagEx(own(ItemManager.createItem(itemID, random)!, pile), BagControl.ANY_BAG);
        return sample;

        // Makes an item the hero's own. It is bound because RolePreviewData leaves out a hero's
        // unbound weapons and clothes. The counter gives each item its own uuid within one call:
        // sample-1 to sample-6 are worn, 7 to 16 spare, 17 to 23 supplies.
        Item own(Item item, uint pile)
        {
            item.count = pile;
            item.isBind = true;
            item.uuid = $"sample-{++count}";
            return item;
        }
    }
}

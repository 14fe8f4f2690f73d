/*
 * Supplies the item table, the two registered heroes and the helpers that loot and team tests
 * share. The constructor writes the rows first, because the bags and other items are created from
 * them by id. Tests then lay items down with drop, fill bags, form a team, or describe a reward
 * with putReward and itemEntry before they ask for it.
 */
using brav.vrk.item;
using lumo.math;
using static ProtoC;

/// <summary>The base of the tests of loot and teams: a second hero stands at (20, 10), and each hero has a bag with two places.</summary>
public abstract class PartyFixture : ActionFixture
{
    protected const int FRIEND_PLAYER = 8;
    protected const uint BAG = 100;
    protected const uint ORE = 101;
    protected const uint BREAD = 102;
    protected const uint ORB = 103; // flies to heroes within 3 cells
    protected const uint SWORD = 104;

    protected readonly BattleUnit friend;

    protected PartyFixture()
    {
        Put(itemRow(BAG, ITEM_TYPE.IT_BAG), itemRow(ORE, ITEM_TYPE.IT_MATERIAL), itemRow(BREAD, ITEM_TYPE.IT_NORMAL),
            itemRow(ORB, ITEM_TYPE.IT_SKILL, autoPickUp: 3), itemRow(SWORD, ITEM_TYPE.IT_EQUIP));
        // The rule has the same id as the item, so a sword whose generateID is SWORD finds its
        // damage and its slot here.
        Put(new EquipGenerateRuleInfo { id = SWORD, itemID = SWORD, damageList = [1, 2], normalSkill = new(), slot1 = [(int)EQUIP_SLOT_TYPE.EST_MAIN_WEAPON], slot2 = -1 });
        friend = place(HERO, 20, 10);
        battle.playerControl.addPlayer(new BattlePlayer { characterId = FRIEND_PLAYER, handle = friend.handle });
        hero.asHero().bag.initBag(0, item(BAG));
        friend.asHero().bag.initBag(0, item(BAG));
    }

    /// <summary>The items that lie on the map.</summary>
    protected List<BattleUnit> drops => [.. unitsOf(battle).Where(unit => (UNIT_TYPE)unit.type == UNIT_TYPE.HT_ITEM && unit.location.isInMap)];

    protected static int owned(BattleUnit hero, uint itemID) => hero.asHero().bag.getItemSum(itemID);

    protected Item item(uint id) => ItemManager.createItem((int)id, battle.randomGenerator)!;

    protected BattleUnit drop(uint id, int x, int z)
    {
        RewardBagItem.rewardItem(hero, item(id), new VInt3(x, 0, z));
        // Takes the last item on the map as the new one, which relies on unitsOf listing the
        // newest unit at the end.
        return drops[^1];
    }

    protected void fillBag(BattleUnit unit)
    {
        // With a pile size of 1 each loaf takes up a place of its own, and this is what brings the
        // loop to its end.
        while (unit.asHero().bag.getFreeCount() > 0)
            unit.asHero().bag.pickItemEx(item(BREAD));
    }

    protected Team formTeam()
    {
        // Asserts the result so that a refused team fails here and not later as a puzzling count
        // of rewards.
        Assert.Equal(BattleTeamControl.ErrorCode.ACCEPT, battle.team.createTeam(hero, friend));
        return hero.asHero().team.getTeam()!;
    }

    /// <summary>Defines reward group 1, which draws one entry the given number of times.</summary>
    protected void putReward(RewardBagItem entry, int count = 1, int rate = 10_000)
    {
        var name = new RewardNameInfo { name = new(), descText = new() };
        // The band covers levels up to 9, so level 10 finds no reward. A rate of 10,000 is
        // certain, and the 1 in items is the id of the reward bag written below.
        var band = new RewardGroupLevelItem { level = new() { max = 9 }, count = count, nameInfo = name, rewards = [new() { rate = rate, items = [1] }] };
        Put(new RewardGroupInfo { id = 1, difficultyList = [new() { levels = [band] }] });
        Put(new RewardBagInfo { id = 1, nameInfo = name, items = [entry] });
    }

    protected static RewardBagItem itemEntry(uint id) => new() { weight = 1, count = new(), body = { item = new() { itemID = (int)id } } };

    /// <summary>
    /// Fills the bodies of several item types whatever the type is, so one helper serves for all
    /// rows. The maxCount of 2 gives the bag its two places.
    /// </summary>
    private static ItemInfo itemRow(uint id, ITEM_TYPE type, byte autoPickUp = 0) => new()
    {
        id = id,
        type = (byte)type,
        name = new(),
        desc = new(),
        application = new(),
        pileCount = 1,
        autoPickUp = autoPickUp,
        body = { bag = new() { maxCount = 2 }, normal = new(), equip = new(), skill = new() { condition = new() } },
    };
}

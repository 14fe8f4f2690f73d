using brav;

namespace LocalServer.Game;

/// <summary>Sample characters that fill the rankings of a local world. Their user ids lie below those of real users.</summary>
public static class SampleContenders
{
    // A few places of a ranking stay free, so that a real player's first result shows.
    private const int Count = 96;
    private const int FirstResultAt = 1_735_689_600; // 2025-01-01
    private const int TopFloor = 20;
    private const int TopLevel = 40;

    private static readonly string[] Epithets =
        ["守夜的", "灰烬", "提灯的", "霜语", "流浪的", "铁砧", "月下", "拾荒的", "不眠的", "深渊", "逐火的", "白鸦"];
    private static readonly string[] Names = ["阿岚", "小满", "老柯", "青禾", "洛恩", "米拉", "石头", "薇拉"];
    private static readonly byte[] Cards = [1, 4, 3, 1, 1, 3, 1];

    // Equipment is named by the rule that generates it. The weapons are in the order of WEAPON_COMBINED_TYPE, from 1.
    private static readonly int[][] Weapons = [[3, 22], [26, 195], [11], [7], [5], [12], [28], [27], [15]];
    private static readonly int[][] Outfits =
        [[191, 192, 193, 194, 184, 202, 212], [182, 183, 132, 152, 142, 203, 211], [112, 122, 174, 175, 201]];

    public static IEnumerable<Contender> All() => Enumerable.Range(1, Count).Select(id => new Contender(id, 0, NameOf(id), CardOf(id), ResultsOf(id)));

    public static bool Exists(string nickname) => Enumerable.Range(1, Count).Any(id => NameOf(id) == nickname);

    /// <summary>Returns null unless the user id is that of a sample character.</summary>
    public static P_SC_QueryRankUserData_Ack? Describe(int id)
    {
        if (id is < 1 or > Count)
            return null;
        var factory = new ItemFactory(new Random(id));
        var rules = Weapons[WeaponTypeOf(id) - 1].Concat(Outfits[(id - 1) * Outfits.Length / Count]);
        List<Item> items = [.. rules.Select(factory.CreateEquipment)];
        return new()
        {
            nickname = NameOf(id),
            level = TopLevel - id / 4,
            items = items,
            equipSkills = [NormalAttackOf(items[0])],
            preData = new() { hair = (byte)(id % 10), hairColor = (byte)(id % 14), skin = (byte)(id % 7), pupilColor = (byte)(id % 5) },
            fashions = [],
        };
    }

    private static string NameOf(int id) => Epithets[id % Epithets.Length] + Names[(id + (id - 1) / 24) % Names.Length];

    private static byte CardOf(int id) => Cards[id % Cards.Length];

    private static byte WeaponTypeOf(int id) => (byte)(id % Weapons.Length + 1);

    private static EquipedSkill NormalAttackOf(Item weapon)
    {
        var skill = weapon.getGenerateInfo().normalSkill;
        return new() { id = (ushort)skill.skillID, level = (byte)skill.skillLevel, equipSlotIndex = (byte)EQUIP_SLOT_TYPE.EST_MAIN_WEAPON };
    }

    /// <summary>The lower the id, the better the results.</summary>
    private static BestResults ResultsOf(int id)
    {
        var date = FirstResultAt + id * time.SECS_PER_DAY;
        var checkPoints = EndlessInfoReader.getInstance().sortedEndlessInfos.FindAll(level => level.floor >= 0);
        var passes = checkPoints.Take(checkPoints.Count - (id - 1) * checkPoints.Count / Count).Select(level => new BestResults.Pass
        {
            checkPoint = (int)level.id,
            subItem = level.subItems[^1].subID,
            weaponType = WeaponTypeOf(id),
            keptWeaponType = true,
            seconds = 60 * (int)level.id + 4 * id,
            passedAt = date,
        });
        return new() { floor = TopFloor - (id - 1) * TopFloor / Count, floorReachedAt = date, passes = [.. passes] };
    }
}

using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using static ProtoC.UNIT_TYPE;

namespace game.ui.uidata.battle;

/// <summary>The mini-map's marks for teammates, exits, chests, altars, traders and the last monsters.</summary>
internal sealed class MapMarks(Node template, MapTiles tiles)
{
    private const int MAP_MARK_COUNT = 30;

    [RowOf<UnitInfo>] private static readonly uint[] s_traderIDs = [400, 401, 4123];
    private static readonly Color MONSTER_MARK_COLOR = new Rgba(167, 22, 61);

    // The offsets on the map for one tile along the world's x and z axes, and from a tile's corner to its centre.
    private static readonly Vector3 width = new(104, 74, 0);
    private static readonly Vector3 height = new(-104, 74, 0);
    private static readonly Vector3 s_baseOffset = new(0, 72, 0);

    private readonly Sprite[] m_mapSpriteList =
        [.. Enumerable.Range(0, MAP_MARK_COUNT).Select(_ => template.Clone(template.Parent).Need<Sprite>())];

    private readonly List<SpriteMarkShowInfo> m_markShowList = new(MAP_MARK_COUNT);

    public void update(Battle battle, BattleUnit hero, bool showsMonsters)
    {
        m_markShowList.Clear();
        var findsTreasures = hero.buff.hasBuff(GlobalConfigReader.getInstance().treature_find_buff_id, hero.handle);
        foreach (var unit in battle.unitPool)
        {
            if (m_markShowList.Count == MAP_MARK_COUNT)
                break;
            if (unit == hero || getSpriteName(unit, hero) is not { } name || unit.pgoControl is not { } view)
                continue;
            var isMarked = unit.isMonster()
                ? showsMonsters && WarningControl.shouldTreatAsMonster(unit)
                : (findsTreasures && isTreasure(unit)) || tiles.atExploredArea(view.getPosition2());
            if (isMarked)
                addMark(name, view.getPosition2(), unit.isMonster() ? MONSTER_MARK_COLOR : Color.White);
        }

        m_markShowList.Sort(SpriteMarkShowInfo.Sort);
        for (var i = 0; i < m_markShowList.Count; i++)
            m_markShowList[i].sprite.Depth = 1 + MAP_MARK_COUNT - i; // above the tiles
        for (var i = 0; i < MAP_MARK_COUNT; i++)
            m_mapSpriteList[i].Node.Active = i < m_markShowList.Count;
    }

    /// <summary>Returns null for a unit that has no mark.</summary>
    private static string? getSpriteName(BattleUnit unit, BattleUnit hero) => (UNIT_TYPE)unit.type switch
    {
        HT_WILDLING => "map_monster",
        HT_HERO when hero.asHero().team.isTeamMate(unit) => unit.isDead() ? "map_save" : "map_friend",
        HT_NPC when s_traderIDs.Contains(unit.id) => "map_trader",
        HT_EVENT when !unit.isDead() && unit.isExit() => "map_exit",
        HT_EVENT when !unit.isDead() && unit.asEvent().eventType == (ushort)RANDOM_EVENT_TYPE.RET_TREATURE => "map_baoxiang",
        HT_ALTAR_TAOISMCOMPASS when isUnused(unit, hero) => "map_shentan",
        HT_ALTAR_SOUL when isUnused(unit, hero) => "map_soul",
        HT_ALTAR_CURSE when !unit.isDead() => "map_curse",
        _ => null,
    };

    private static bool isUnused(BattleUnit altar, BattleUnit hero) =>
        !altar.isDead() && altar.access?.canUse(hero.handle) == true;

    /// <summary>Only meaningful for units that have a mark.</summary>
    private static bool isTreasure(BattleUnit unit) =>
        (UNIT_TYPE)unit.type is HT_EVENT or HT_ALTAR_SOUL or HT_ALTAR_CURSE or HT_ALTAR_TAOISMCOMPASS;

    private void addMark(string name, Vector3 worldPosition, Color color)
    {
        var sprite = m_mapSpriteList[m_markShowList.Count];
        sprite.SpriteName = name;
        sprite.Color = color;
        sprite.Node.LocalPosition = (worldPosition.X * width + worldPosition.Z * height) / tiles.tileSize - s_baseOffset;
        m_markShowList.Add(new SpriteMarkShowInfo(sprite, MiniMapSpriteInfoReader.getInstance().findItem(name)?.priority ?? 0));
    }

    private readonly record struct SpriteMarkShowInfo(Sprite sprite, int priority)
    {
        /// <summary>The topmost first: by priority, then the one that is lower on the map.</summary>
        public static int Sort(SpriteMarkShowInfo a, SpriteMarkShowInfo b) =>
            (b.priority, a.sprite.Node.LocalPosition.Y).CompareTo((a.priority, b.sprite.Node.LocalPosition.Y));
    }
}

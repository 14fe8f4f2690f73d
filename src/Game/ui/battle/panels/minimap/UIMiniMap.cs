/*
 * Draws the battle minimap and moves it as the hero walks. The caller passes the battle and hero
 * to updateData repeatedly; it rebuilds the tiles for a new battle, uncovers explored ones, sets a
 * scroll target from the hero's tile and moves the map one step towards it. The current view mode
 * decides whether that target is the hero's tile or the map's centre, and setMode lays out the
 * panel to match. Clearing the target makes the next one a jump instead of a scroll, which is how
 * mode changes and new battles start in place.
 */
using System.Numerics;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.battle;

/// <summary>
/// The floor's tiles as a diamond grid that uncovers as the team walks it. A tap switches between the small view in the
/// corner, which is centred on the hero's tile, and a large one, which shows the whole map.
/// </summary>
public sealed class UIMiniMap
{
    private const float SCROLL_SPEED = 100;
    private const float TEAM_ROW_HEIGHT = 40;

    /// <summary>From the centre of the screen; 180 from its left edge and 290 from its top.</summary>
    private static readonly Vector3 s_cornerPosition = new(180 - Screen.Width / 2, Screen.Height / 2 - 290, 0);

    private readonly Node m_rootTransform;
    private readonly Panel m_landscape;
    private readonly Node m_scaleRoot;
    private readonly Node m_seleceSprite;
    private readonly Node m_landscapeNodeRoot;
    private readonly Node m_markRoot;
    private readonly Node m_levelInfoRoot;
    private readonly Widget m_touchpad;
    private readonly Node m_escape;
    private readonly Vector2 m_snapshotSize;
    private readonly MapTiles m_tiles;
    private readonly MapMarks m_marks;
    private readonly KillAll m_killall;
    /// <summary>
    /// Null means that the next target is taken at once, without scrolling.
    /// </summary>
    private Vector3? m_landscapeNodePostion; // the scroll target
    private Vector3 m_heroTilePosition;
    private ViewMode m_currViewMode;
    private Battle? m_battle;

    public UIMiniMap(Node go)
    {
        m_rootTransform = go;
        m_landscape = go.Need<Panel>("landscape");
        m_scaleRoot = go.Need("landscape/scaleRoot");
        m_seleceSprite = m_scaleRoot.Need("selected");
        m_landscapeNodeRoot = m_scaleRoot.Need("nodeRoot");
        m_markRoot = m_scaleRoot.Need("markRoot");
        m_levelInfoRoot = m_scaleRoot.Need("levelInfo");
        m_touchpad = go.Need<Widget>("landscape/touchpad");
        // Taken before setMode first resizes the touchpad, so it stays the base size for both
        // views.
        m_snapshotSize = m_touchpad.Size;
        m_tiles = new MapTiles(m_landscapeNodeRoot);
        m_marks = new MapMarks(m_markRoot.Need("mark"), m_tiles);
        m_killall = new KillAll(m_levelInfoRoot.Need("killall"));
        m_touchpad.Node.OnClick("", toggleMode);
        m_escape = go.OnClick("landscape/Escape", toggleMode);
    }

    public enum ViewMode
    {
        Landscape,
        Snapshot,
    }

    /// <summary>Rebuilds the map for a new battle.</summary>
    public void initData(Battle? battle)
    {
        // The same battle is ignored, so updateData can call this each time without covering the
        // map again or leaving the large view.
        if (battle == null || battle == m_battle)
            return;
        m_battle = battle;
        m_tiles.build(battle.mapControl.getMapTileList());
        // Hidden until the hero is first found on a tile; setLandscapeRootPosition turns it on
        // again.
        m_seleceSprite.Active = false;
        m_killall.reset();
        setMode(ViewMode.Snapshot);
    }

    public void setAlpha(float alpha) => m_landscape.Alpha = alpha;

    public void setMode(ViewMode mode)
    {
        m_currViewMode = mode;
        m_landscapeNodePostion = null; // Don't scroll from one view to the other.
        var isSmall = mode == ViewMode.Snapshot;
        m_rootTransform.LocalPosition = isSmall ? s_cornerPosition : Vector3.Zero;
        m_escape.Active = !isSmall;
        m_landscape.Clipping = isSmall ? Clipping.Soft : Clipping.None;
        m_levelInfoRoot.LocalPosition = isSmall ? new Vector3(-250, -170, 0) : new Vector3(-40, -270, 0);
        m_scaleRoot.LocalScale = isSmall ? new Vector3(0.5f, 0.5f, 1) : Vector3.One;
        // Scaled from the stored size, not the current one, so repeated mode changes don't add up.
        m_touchpad.Size = isSmall ? m_snapshotSize : m_snapshotSize * 3;
    }

    public void updateData(Battle battle, BattleUnit hero)
    {
        initData(battle);
        m_tiles.uncover(hero.getControl<ExplorationControl>()!.tiles);
        // A negative index means the hero stands on no tile; the last position and target then
        // stay, and the map finishes its scroll towards them.
        if (battle.mapControl.findTile(hero.location.position) is >= 0 and var heroTile)
        {
            m_heroTilePosition = m_tiles.getPosition(heroTile);
            // The negated position brings that point of the map to the centre: a tile at (60, 30)
            // needs the root at (-60, -30).
            setLandscapeRootPosition(m_currViewMode == ViewMode.Snapshot ? -m_heroTilePosition : -m_tiles.getCentre());
        }
        // Reads the count's state as the previous update left it, since m_killall is updated
        // further down.
        m_marks.update(battle, hero, showsMonsters: m_killall.showsCount);
        scroll();

        var gate = battle.mapControl.hasMapConditionUnit(WARNING_COND_TYPE.KILLALL);
        m_levelInfoRoot.Active = gate != null;
        if (gate?.warningControl is { } warning)
            m_killall.update(warning.getLeftCount());

        // The team's rows grow downwards above the map.
        var teammateCount = (hero.asHero().team.getTeam()?.members.Count ?? 1) - 1;
        // Each teammate moves the small map down by one row: a team of three has two teammates, so
        // it sits 80 lower. Without a team the count is 0. Starting from the fixed corner keeps
        // the shift from adding up.
        if (m_currViewMode == ViewMode.Snapshot)
            m_rootTransform.LocalPosition = s_cornerPosition - new Vector3(0, TEAM_ROW_HEIGHT * teammateCount, 0);
    }

    private void toggleMode() => setMode(m_currViewMode == ViewMode.Snapshot ? ViewMode.Landscape : ViewMode.Snapshot);

    private void setLandscapeRootPosition(Vector3 target)
    {
        // No target yet, after a new battle or a mode change: jump there, and show the frame now
        // that a tile is known.
        if (m_landscapeNodePostion == null)
        {
            m_seleceSprite.Active = true;
            m_landscapeNodeRoot.LocalPosition = target;
        }
        m_landscapeNodePostion = target;
    }

    private void scroll()
    {
        if (m_landscapeNodePostion is not { } target)
            return;
        var remaining = target - m_landscapeNodeRoot.LocalPosition;
        var step = World.Delta * SCROLL_SPEED;
        // Landing on the target when the step reaches it prevents overshoot, and also keeps a zero
        // vector out of Normalize, which would give NaN. With a delta of 0.02 the step is 2, so a
        // remaining 1.5 ends exactly on the target.
        m_landscapeNodeRoot.LocalPosition = step >= remaining.Length()
            ? target
            : m_landscapeNodeRoot.LocalPosition + Vector3.Normalize(remaining) * step;
        // The marks hang under their own root, so it has to follow the tiles to stay aligned with
        // them.
        m_markRoot.LocalPosition = m_landscapeNodeRoot.LocalPosition;
        // The small map scrolls under the frame; on the large one, the frame moves.
        m_seleceSprite.LocalPosition = m_currViewMode == ViewMode.Snapshot
            ? Vector3.Zero
            : m_landscapeNodeRoot.LocalPosition + m_heroTilePosition;
    }

    /// <summary>Shows that the exit waits for all monsters to die, and counts the last two.</summary>
    private sealed class KillAll(Node go)
    {
        private const int MAX_SHOWN_COUNT = 2;

        private readonly Sprite m_sprite_1 = go.Need<Sprite>("spr_1");
        private readonly Label m_count = go.Need<Label>("count");

        public bool showsCount => m_count.Enabled;

        /// <summary>
        /// A huge count stands for "not known yet": the sprite shows and the number stays hidden.
        /// </summary>
        public void reset() => update(int.MaxValue);

        /// <summary>
        /// With 3 left the sprite shows alone, with 2 the number joins it, and with 0 both are
        /// hidden.
        /// </summary>
        public void update(int monstersLeft)
        {
            m_sprite_1.Enabled = monstersLeft > 0;
            m_count.Enabled = monstersLeft is > 0 and <= MAX_SHOWN_COUNT;
            // showsCount reads the flag set on the line above, so the order matters.
            m_count.setNumber(showsCount ? monstersLeft : 0);
        }
    }
}

using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.battle;

/// <summary>The mini-map's tiles. An unexplored one shows only its passages into explored neighbours.</summary>
internal sealed class MapTiles(Node nodeRoot)
{
    private static readonly string[] MapTileNameArray = [.. Enumerable.Range(0, 16).Select(code => $"map_{code}")];

    /// <summary>In the order of a tile's connection code, whose highest bit is the first side.</summary>
    private static readonly (int x, int y)[] s_sides = [(1, 0), (0, -1), (-1, 0), (0, 1)];

    private static readonly Vector3 right = new(100, 72, 0);
    private static readonly Vector3 forward = new(-100, 72, 0);
    private static readonly Color NODE_COLOR = new(1, 1, 1, 0.5f);

    private readonly List<MapNode> m_mapNodes = [];

    /// <summary>The side of a tile in world units.</summary>
    public float tileSize { get; private set; } = 1;

    public void build(List<MapControl.MapTile> tiles)
    {
        while (nodeRoot.ChildCount < tiles.Count && nodeRoot.GetChild(0) is { } first)
            first.Clone(nodeRoot);
        for (var i = 0; i < nodeRoot.ChildCount; i++)
            nodeRoot.Children[i].Active = i < tiles.Count;

        m_mapNodes.Clear();
        m_mapNodes.AddRange(tiles.Select((tile, i) => new MapNode(tile, nodeRoot.Children[i])));
        if (tiles.Count > 0)
            tileSize = tiles[0].ti.size;
        updateSprites();
    }

    /// <param name="tiles">Indexes into the list that the map was built from.</param>
    public void uncover(IReadOnlyList<int> tiles)
    {
        var hasNew = false;
        for (var i = 0; i < tiles.Count; i++)
        {
            hasNew |= !m_mapNodes[tiles[i]].explored;
            m_mapNodes[tiles[i]].explored = true;
        }
        if (hasNew)
            updateSprites();
    }

    /// <summary>Returns where a tile lies on the map.</summary>
    public Vector3 getPosition(int tile) => m_mapNodes[tile].uiPosition;

    /// <summary>Returns the centre of the tiles that are shown.</summary>
    public Vector3 getCentre()
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var node in m_mapNodes)
        {
            if (!node.isShown)
                continue;
            min = Vector3.Min(min, node.uiPosition);
            max = Vector3.Max(max, node.uiPosition);
        }
        return (min + max) / 2;
    }

    public bool atExploredArea(Vector3 worldPosition)
    {
        foreach (var node in m_mapNodes)
            if (node.explored && node.containsPoint(worldPosition))
                return true;
        return false;
    }

    private void updateSprites()
    {
        foreach (var node in m_mapNodes)
        {
            var code = 0;
            for (var side = 0; side < s_sides.Length; side++)
            {
                var isShown = node.isOpen(side)
                    && (node.explored || isExplored(node.x + s_sides[side].x, node.y + s_sides[side].y));
                code = (code << 1) | (isShown ? 1 : 0);
            }
            node.show(code);
        }
    }

    private bool isExplored(int x, int y)
    {
        foreach (var node in m_mapNodes)
            if (node.x == x && node.y == y)
                return node.explored;
        return false;
    }

    private sealed class MapNode(MapControl.MapTile tile, Node go)
    {
        public bool explored;

        private readonly Sprite m_sprite = go.Need<Sprite>("sprite");

        public int x => tile.ti.x;

        public int y => tile.ti.y;

        public bool isShown => m_sprite.Enabled;

        public Vector3 uiPosition => x * right + y * forward;

        public bool isOpen(int side) => tile.info.connectCode[side] != 0;

        public bool containsPoint(Vector3 point)
        {
            var size = tile.ti.size;
            return point.X >= x * size && point.X <= (x + 1) * size && point.Z >= y * size && point.Z <= (y + 1) * size;
        }

        public void show(int connectCode)
        {
            go.LocalPosition = uiPosition;
            m_sprite.Enabled = explored || connectCode != 0;
            m_sprite.SpriteName = MapTileNameArray[connectCode];
            m_sprite.Color = UISpriteUtils.setBrightness(NODE_COLOR, explored ? 1 : 0.5f);
        }
    }
}

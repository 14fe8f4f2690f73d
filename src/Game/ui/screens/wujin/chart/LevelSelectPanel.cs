using System.Numerics;
using brav.vrk.account;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.wujin;

/// <summary>The chart of checkpoints. It centres on the selected marker and can be dragged.</summary>
public sealed class LevelSelectPanel
{
    private const float TWEEN_SECONDS = 0.15f;
    private const float SELECTED_SCALE = 1.3f;

    private static readonly Vector3 LEFT_POSITION = new(-360, 0, 0);

    private readonly Node m_root;
    private readonly Node m_list;
    private readonly Vector3 m_startOffset;
    private readonly Action<LevelUIData> m_onSelectLevel;
    private readonly List<LevelUI> m_levelUIList = [];
    private LevelUI? m_enlarged;

    public LevelSelectPanel(Node root, Action<LevelUIData> onSelectLevel)
    {
        m_root = root;
        m_onSelectLevel = onSelectLevel;
        m_list = root.Need("LevelList");
        m_startOffset = m_list.LocalPosition;
        var template = m_list.Need("Level");
        template.Active = false;
        foreach (var info in EndlessInfoReader.getInstance().sortedEndlessInfos)
            addMarker(template, info);
    }

    public LevelUI? findLevelUI(uint id) => m_levelUIList.Find(marker => marker.data.id == id);

    /// <summary>Selects a checkpoint, by default the one after the highest passed, and centres it without a tween.</summary>
    public void onSelectCurLevel(LevelUIData? level)
    {
        var passed = LocalPlayer.account?.wujinControl.getMaxPassedLevel() ?? 0;
        var marker = m_levelUIList.Find(marker => marker.data == level)
            ?? m_levelUIList.ElementAtOrDefault(Math.Min(passed, m_levelUIList.Count - 1));
        debuger.assert(marker != null, "curlevel is null");
        handleOnSelectLevel(marker);
        m_list.Need<TweenPosition>().Finish();
    }

    public void update(AccountWuJinControl records)
    {
        foreach (var (index, marker) in m_levelUIList.Index())
        {
            var pass = records.getPassDataByIndex(index);
            marker.update(pass);
            records.setLevelWeaponData(index + 1, pass?.useWeapon ?? 0);
        }
    }

    /// <summary>Makes room for the detail panel.</summary>
    public void moveLeft() => TweenPosition.Start(m_root, LEFT_POSITION, TWEEN_SECONDS);

    public void moveCenter() => TweenPosition.Start(m_root, Vector3.Zero, TWEEN_SECONDS);

    /// <summary>Lets a drag on a node move the chart.</summary>
    public void panBy(Node handle) => Listener.Of(handle).Dragged = (_, way) => pan(way);

    private void addMarker(Node template, EndlessInfo info)
    {
        var relatedID = info.posInfo.relatedID;
        var related = findLevelUI(relatedID)?.data;
        debuger.assert(relatedID == 0 || related != null, $"{relatedID}");

        var node = template.Clone(m_list);
        node.Name = $"Level ({info.id})";
        node.Active = true;
        var marker = new LevelUI(node, new LevelUIData(info, related), handleOnSelectLevel);
        panBy(marker.body);
        m_levelUIList.Add(marker);
    }

    private void handleOnSelectLevel(LevelUI marker)
    {
        TweenPosition.Start(m_list, m_startOffset - marker.data.position, TWEEN_SECONDS);
        if (m_enlarged != null)
            TweenScale.Start(m_enlarged.body, Vector3.One, TWEEN_SECONDS);
        TweenScale.Start(marker.body, new Vector3(SELECTED_SCALE), TWEEN_SECONDS);
        m_enlarged = marker;
        m_onSelectLevel(marker.data);
    }

    /// <summary>The centre of the view stays within the area that the markers span.</summary>
    private void pan(Vector2 way)
    {
        Touches.Current?.TakeDrag();
        Vector3 min = Vector3.Zero, max = Vector3.Zero;
        foreach (var marker in m_levelUIList)
            (min, max) = (Vector3.Min(min, marker.data.position), Vector3.Max(max, marker.data.position));
        var moved = m_list.LocalPosition + new Vector3(way / m_root.LocalScale.X, 0);
        m_list.LocalPosition = Vector3.Clamp(moved, m_startOffset - max, m_startOffset - min);
    }
}

/*
 * Draws one checkpoint's marker on the chart and passes its clicks on. The constructor places the
 * marker and its arrow from the LevelUIData, then calls update with null so that the marker starts
 * as never passed. Later calls of update bring in the player's pass, while setRewardActive
 * switches the reward button alone. A selection goes to the owner through the callback, but the
 * reward claim is sent from here.
 */
using brav.audio;
using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace game.ui.uidata.wujin;

/// <summary>The marker of a checkpoint on the chart.</summary>
public sealed class LevelUI
{
    private const uint FIRST_CHECKPOINT = 1;

    private static readonly Color UNOPEN_COLOR = new(0.4f, 0.4f, 0.4f, 1);
    /// <summary>
    /// In the same order as DirArray in LevelUIData, since posCode indexes both: code 1 steps right
    /// and down, and picks R_D.
    /// </summary>
    private static readonly string[] ARROWS = ["R_U", "R_D", "L_D", "L_U"];

    private readonly Label m_name;
    private readonly Label m_bestTime;
    private readonly Node m_reward;
    private readonly Grid m_weaponGrid;

    public LevelUI(Node root, LevelUIData level, Action<LevelUI> onSelectLevel)
    {
        data = level;
        body = root.OnClick("levelUI", () => onSelectLevel(this));
        m_name = body.Need<Label>("Name");
        m_bestTime = body.Need<Label>("Besttime");
        m_weaponGrid = body.Need<Grid>("WeaponGrid");
        m_reward = body.OnClick("Reward", claimFirstClearReward);

        root.LocalPosition = level.position;
        var arrow = root.Need<Sprite>("arrow");
        arrow.Node.Active = level.id != FIRST_CHECKPOINT;
        arrow.Node.LocalPosition = level.arrowPosition;
        arrow.SpriteName = ARROWS.ElementAtOrDefault(level.info.posInfo.posCode) ?? "";
        var icon = body.Need<Sprite>("Sprite");
        icon.SpriteName = level.info.icon;
        icon.Color = level.isOpen ? Color.White : UNOPEN_COLOR;
        update(pass: null);
    }

    public LevelUIData data { get; }

    /// <summary>The part that is enlarged while the marker is selected.</summary>
    public Node body { get; }

    /// <param name="pass">Null if the checkpoint has never been passed.</param>
    public void update(PassData? pass)
    {
        m_name.Text = data.info.name;
        // A time of 0 counts as no time and leaves the label blank, as a missing pass does.
        m_bestTime.Text = pass is { usedTime: not 0 }
            ? $"{StringTable.getText("最佳时间：")}{time.getTimeStr((uint)pass.usedTime)}"
            : "";
        setRewardActive(pass is { isTakeReward: false });
        setUseWeapon(pass?.useWeapon ?? 0);
    }

    public void setRewardActive(bool active) => m_reward.Active = active;

    /// <summary>The icons are in the order of <see cref="WEAPON_COMBINED_TYPE"/>, from 1.</summary>
    private void setUseWeapon(int mask)
    {
        // Bit 0 has no icon, so child 0 tests bit 1: a mask of 6 shows the first two icons and
        // hides the others.
        foreach (var (index, icon) in m_weaponGrid.Node.Children.Index())
            icon.Active = (mask & (1 << (index + 1))) != 0;
        m_weaponGrid.Reposition();
    }

    private void claimFirstClearReward()
    {
        UISfxModule.getInstance().playByName("addPoint");
        Requests.send(new TakeFstKillRewardCommand((int)data.id));
    }
}

using System.Numerics;
using brav.vrk.item.command;
using Engine;
using game.ui.uidata.battle;

namespace brav.vrk.battle.perform.common;

/// <summary>Lays out the weapons that a new hero may choose from on the very first floor, and offers the nearest one.</summary>
[RegisterControl(typeof(Battle), Routine = true)]
public sealed class Perform_BornRewardControl(Battle owner) : BattlePerformControl(owner)
{
    private const string WEAPON_POINTS = "Root/Weapon";
    private const float SELECT_RADIUS_SQ = 12;
    private const float TIP_HEIGHT = 1;
    private const int NONE = -1;

    private IReadOnlyList<Node>? m_weaponPoints;
    private bool m_initedReward;
    private int m_selected = NONE;

    public override bool isEnabled() => battle.battleBuildParam?.floor == 0 && base.isEnabled();

    /// <summary>Picks up the weapon that is on offer.</summary>
    public void finishSelect()
    {
        if (m_selected == NONE || battle.playerControl.getLocalPlayerBattleUnit() is not { } hero)
            return;
        if (hero.asHero().bag.isFull(1))
        {
            ToastModule.getInstance().show(CommonStringTable.ErrorFullBag, ToastLocation.Low, ToastLength.Short);
            return;
        }
        AssetsCommandModule.getInstance().addCommand(new PickItemCommand(battle.BornRewards![m_selected].uuid));
        m_weaponPoints![m_selected].DestroyChildren();
        m_selected = NONE;
    }

    public override void routinePerform(int deltaTime)
    {
        m_weaponPoints ??= findWeaponPoints();
        if (m_weaponPoints == null || battle.BornRewards is not { } rewards)
            return;
        if (battle.playerControl.getLocalPlayerBattleUnit() is not { pgoControl: { } visual } hero || hero.isDead())
            return;
        if (!m_initedReward)
            layOut(rewards, m_weaponPoints);
        if (UIModule.getInstance().getUIData<BattleUIdata>() is not { shown: true } screen)
            return;

        m_selected = findNearest(visual.getPosition2(), m_weaponPoints);
        if (m_selected != NONE && screen.calcUIPos(m_weaponPoints[m_selected].WorldPosition, TIP_HEIGHT, out var position))
            screen.getPickUI().showBornRewardTip(rewards[m_selected], position);
        else
            screen.getPickUI().hideBornRewardTip();
    }

    private static int findNearest(Vector3 hero, IReadOnlyList<Node> points)
    {
        (int nearest, float best) = (NONE, SELECT_RADIUS_SQ);
        for (var i = 0; i < points.Count; i++)
        {
            float distance = ((points[i].WorldPosition - hero) with { Y = 0 }).LengthSquared();
            if (points[i].ChildCount > 0 && distance < best)
                (nearest, best) = (i, distance);
        }
        return nearest;
    }

    /// <summary>Returns the points without their placeholder models, or null until the stage has loaded.</summary>
    private IReadOnlyList<Node>? findWeaponPoints()
    {
        if (battle.perfromMapControl is not { isResLoaded: true } map)
            return null;
        IReadOnlyList<Node> points = map.getStage(0)?.Find(WEAPON_POINTS)?.Children ?? [];
        foreach (Node point in points)
            point.DestroyChildren();
        return points;
    }

    private void layOut(List<Item> rewards, IReadOnlyList<Node> points)
    {
        m_initedReward = true;
        foreach ((Item reward, Node point) in rewards.Zip(points))
            battle.resourceControl.load(reward.getInfo().assetPath)?.Attach(point);
    }
}

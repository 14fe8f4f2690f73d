/*
 * Runs the dealing pass in each routine call and derives the button's icon and the marked HUD from
 * the groups that it filled. A press arrives in interact, which reads the same groups and
 * therefore acts on what the latest pass found. While a born reward is pending, it takes
 * precedence over the groups for the icon and the mark, and for the press if its control exists.
 * ExitGuard sees the units used by the button as well as those tapped by name, since a use of one
 * kind can hold back the other.
 */
using System.Numerics;
using brav.vrk.battle.perform.common;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.dialogue;

namespace game.ui.uidata.battle;

/// <summary>
/// The interaction button. In every frame it assigns the floating HUDs to the units and marks the unit that the button
/// will act on.
/// </summary>
public sealed partial class BattlePickUIComponent
{
    private readonly Sprite m_pickItem;
    private readonly Node m_pickHighlightGo;
    private readonly UITweenGroup m_pickHighlightTweeners;
    private readonly BornRewardHUD m_bornRewardHUD;
    private readonly ExitGuard m_exitGuard = new();
    /// <summary>
    /// Not null while the reward tip is up; this field, not the HUD's active state, is what
    /// redirects the button.
    /// </summary>
    private Item? m_bornRewardItem;

    public BattlePickUIComponent(Node root, BattleUIdata screen)
    {
        m_pickItem = root.Need<Sprite>("RightSidebar/Pick");
        m_pickItem.Node.onRelease(m_pickItem.Node, interact);
        m_pickHighlightGo = root.Need("RightSidebar/Pick/highlight");
        m_pickHighlightTweeners = new UITweenGroup(m_pickHighlightGo);

        var huds = root.Need("HudList");
        m_creatureHudPool = new(new(huds.Need("Creature/Hud"), screen), HUD_POOL_SIZE);
        // m_names is one object shared by the item and ZongZi pools, and routine later hands it to
        // the event HUD, so the names of all three are kept in one place.
        m_itemHudPool = new(new(huds.Need("Item/Hud"), screen), ITEM_HUD_POOL_SIZE, m_names);
        m_zongZiHudPool = new(new(huds.Need("ZongZi/Hud"), screen), ZONGZI_HUD_POOL_SIZE, m_names);
        m_eventHudPool = new(new(huds.Need("Event/Hud (0)"), screen), EVENT_HUD_POOL_SIZE);
        m_eventHUD = new(huds.Need("Event/Hud"), screen);
        m_friendHUD = new(huds.Need("Friend/Hud"), screen);
        m_mechanismHUD = new(huds.Need("Mechanism/Hud"), screen);
        m_bornRewardHUD = new(huds.Need("BornReward/Hud"), screen);
    }

    public void show()
    {
        // The button starts out hidden; the next routine call decides whether it has an icon.
        SetPickIconEnable(false);
        m_bornRewardHUD.setActive(false);
    }

    public void hide()
    {
        hideBornRewardTip();
        resetHuds();
    }

    /// <summary>Hides the units' HUDs, so that the next frame fills them from scratch.</summary>
    public void resetHuds()
    {
        // With no visit in between, the groups and pools are empty, so hideUnusedHuds treats every
        // HUD as left over.
        beginPass();
        hideUnusedHuds();
    }

    public void routine()
    {
        // Without a local hero the pass does not start, so the groups and the icon stay as the
        // last call left them.
        if (LocalPlayer.hero is not { } hero)
            return;

        beginPass();
        foreach (var unit in hero.getBattle().unitPool)
            if (isHudType(unit))
                visit(unit, hero);
        // Has to wait for the end of the loop, when the pools that share m_names have handled
        // their units and the event HUD has its final unit.
        if (isEventHudDealt())
            m_eventHUD.settle(m_names);
        // The highest group is known only after the last unit. All HUDs of that group are marked,
        // not just the first.
        if (m_bornRewardItem == null)
            getPriorityHandleGroup()?.setNotice(true);
        hideUnusedHuds();
        pickItemIcon(hero);
    }

    /// <summary>
    /// Hands over the list itself, which the next pass clears and refills.
    /// </summary>
    public void setBossInfo(BossInfo bossInfo) => bossInfo.setData(m_topHpUnitList, LocalPlayer.hero?.location.getCell());

    /// <summary>Returns the unit that the button would act on, or the invalid handle.</summary>
    public Handle getCurrentUnitHandle() => getPriorityHandleGroup()?.handles[0] ?? Handle.INVALID;

    /// <summary>Whether a tap on a unit's name was meant for it. Call it once a tap.</summary>
    public bool tryTap(BattleUnit hero, BattleUnit unit) => m_exitGuard.tryUse(hero, unit, Touches.LastPosition);

    public void showBornRewardTip(Item item, Vector3 position)
    {
        m_bornRewardItem = item;
        m_bornRewardHUD.setPosition(position);
        m_bornRewardHUD.setData(m_bornRewardItem);
        m_bornRewardHUD.setActive(true);
    }

    public void hideBornRewardTip()
    {
        m_bornRewardItem = null;
        m_bornRewardHUD.setActive(false);
    }

    public void setHighLightActive(bool active)
    {
        m_pickHighlightGo.Active = active;
        m_pickHighlightTweeners.restart();
    }

    /// <summary>Hides by alpha, so that the button stays active and a press that is under way still gets its release.</summary>
    public void SetPickIconEnable(bool enabled) => m_pickItem.setVisible(enabled);

    private void pickItemIcon(BattleUnit hero)
    {
        // A hero without a unitBattleUIControl does not match the pattern and gets an icon as
        // usual. chooseIcon tests the born reward before the group, so its icon appears even with
        // nothing in reach.
        var icon = hero.unitBattleUIControl is { showInteractive: false } ? null : chooseIcon(hero.getBattle());
        SetPickIconEnable(icon != null);
        // The old sprite name is kept while the button is hidden. chooseIcon also returns it while
        // a dialogue is shown, to leave the icon unchanged.
        if (icon != null)
            m_pickItem.SpriteName = icon;
    }

    /// <summary>Returns null when there is nothing to offer.</summary>
    private string? chooseIcon(Battle battle) => getPriorityHandleGroup()?.handleLevel switch
    {
        _ when m_bornRewardItem != null => "UI_Shiqu",
        null => null,
        HandleLevel.BoPi => "Popi",
        HandleLevel.EventHero => battle.floor.isGuildBattle() ? null : "Zudui",
        HandleLevel.EventExit => "Tiaoru",
        HandleLevel.ActiveNpc =>
            UIModule.getInstance().getUIData<DialogueUIData>() is { shown: true } ? m_pickItem.SpriteName : "Duihua",
        HandleLevel.SaveFriend => "Fuhuo",
        _ => "UI_Shiqu",
    };

    private void interact()
    {
        if (LocalPlayer.hero is not { } hero || LocalPlayer.isWatchingReplay)
            return;

        var battle = hero.getBattle();
        // If the reward control is missing, the press goes on to the units.
        if (m_bornRewardItem != null && battle.getControl<Perform_BornRewardControl>() is { } bornReward)
        {
            bornReward.finishSelect();
            return;
        }
        if (getPriorityHandleGroup() is not { } group)
            return;

        var handle = group.handles[0];
        // The groups date from the last pass, so the unit is looked up again. tryUse comes last
        // because it records the use. After an item is used at 10.0 s, a press on the exit is
        // ignored until 11.0 s, or until 11.5 s with wanted loot near.
        if (battle.unitPool.findActiveObject(handle) is not { } unit || !m_exitGuard.tryUse(hero, unit, place: null))
            return;
        switch (group.handleLevel)
        {
            case HandleLevel.PickItem:
                // Takes the whole group at once; the other levels act on the first handle only.
                HudActions.pickItems(battle, group.handles, isCheckQuality: true);
                break;
            case HandleLevel.BoPi:
                ZongZiHUD.exploreRemains(handle);
                break;
            case HandleLevel.ActiveNpc:
                BattleUINpcUtils.sendPickNpcFunc(battle, handle);
                break;
            case HandleLevel.SaveFriend:
                BattleUIFriendUtils.sendSaveFriend(battle, handle);
                break;
            default:
                // The event levels share this branch because use chooses by the unit's type, not
                // by the level.
                EventHUDUtils.use(hero, unit);
                break;
        }
    }
}

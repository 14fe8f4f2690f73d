using System.Numerics;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.common.joystick;
using game.ui.uidata.bag;
using game.ui.uidata.tutorial;
using static ProtoC.TUTORIAL_FLAG;

namespace game.ui.uidata.battle;

/// <summary>Leads a new player through the battle screen: the tutorial steps of the first floors, and the small hints.</summary>
internal sealed class BattleGuides
{
    private const double SPELL_HINT_SECONDS = 2;

    private readonly BattleUIdata m_screen;
    private readonly BattlePickUIComponent m_pickUI;
    private readonly UIStepGuide m_battleStepGuide;
    private readonly Node m_bag;
    private readonly Node m_bagGuideGo;
    private readonly UITweenGroup m_bag_TweenGroup;
    private readonly Node m_stickGuideGo;
    private readonly Stick m_stick;
    private readonly Node m_guideSpell;
    private readonly TutorialInfo[] m_pickInfo;
    private readonly TutorialInfo[] m_noviceInfo;
    private readonly TutorialInfo[] m_noviceEquipInfo;
    private readonly TutorialInfo[] m_amuletInfo;
    private TutorialInfo[] m_currentInfo = [];

    /// <summary>The step has to be chosen anew in the next frame.</summary>
    private bool m_tutorialDirty;

    public BattleGuides(Node screen, BattlePickUIComponent pickUI)
    {
        m_screen = screen.Need<BattleUIdata>();
        m_pickUI = pickUI;
        m_battleStepGuide = new UIStepGuide(screen.Need("Guide"), GuideFlag.BATTLE_UI_GUIDE);
        m_bag = screen.Need("RightSidebar/Bag");
        m_bagGuideGo = m_bag.Need("Guide");
        m_bag_TweenGroup = new UITweenGroup(m_bag);
        m_guideSpell = screen.Need("Spell_Guide");
        m_stickGuideGo = screen.OnClick("Joystick/Guide", finishStickGuide);
        m_stick = screen.Need<Stick>("Joystick/Stick");

        var pick = screen.Need("RightSidebar/Pick");
        m_pickInfo = [pickUp(pick, TF_PICK_WEAPON_1), pickUp(pick, TF_PICK_WEAPON_2), pickUp(pick, TF_PICK_SHOES)];
        // The chests can be opened in any order, so the lessons about what the hero has already found come first.
        m_noviceInfo =
        [
            click(m_bag, new(0, TF_EQUIP_WEAPON, after: TF_PICK_WEAPON_1)),
            click(m_bag, new(0, TF_EXCHANGE_WEAPON, after: TF_PICK_WEAPON_2)),
            click(m_bag, new(0, TF_EQUIP_SHOES, after: TF_PICK_SHOES)),
            useSkill(screen.Need("Joystick/ButtonGroup/Button3"), new(0, TF_USE_SKILLSLOT, after: TF_EXCHANGE_SKILL)),
            .. m_pickInfo,
        ];
        m_noviceEquipInfo = [click(m_bag, new(0, TF_WEAR_NOVICE_EQUIP), static () => isWearingDue)];
        m_amuletInfo = [click(m_bag, new(0, TF_OPEN_AMULET))];
    }

    /// <summary>Whether the current floor has tutorial steps.</summary>
    public bool hasSteps => m_currentInfo.Length > 0;

    public void reset()
    {
        m_guideSpell.Active = m_stickGuideGo.Active = false;
        m_tutorialDirty = false;
    }

    /// <summary>Chooses the floor's steps and hints; runs when the HUD is switched on.</summary>
    public void showTutorial(FloorControl floor)
    {
        m_battleStepGuide.tryFirstGuide();
        if (floor.isLobby())
            finishAmuletTutorialIfDone();
        m_currentInfo = chooseSteps(floor);

        var isNovice = floor.isNoviceLevel();
        m_pickUI.setHighLightActive(false);
        m_bag.LocalScale = Vector3.One;
        m_stickGuideGo.Active = isNovice && isBetween(TF_STICK_GUIDE, TF_STICK_GUIDE_END);
        m_bagGuideGo.Active = (isNovice && isBetween(TF_PICK_WEAPON_1, TF_EQUIP_WEAPON)) || isWearingDue;
        if (isNovice && !LocalPlayer.hasFlag(TF_PICK_WEAPON_1))
            m_bag_TweenGroup.resetUITweeners();
        setTutorialDirty();
    }

    public void onPicked()
    {
        // The first of these steps may lead to several chests.
        foreach (var step in m_pickInfo)
            step.forgetAttempts();
        setTutorialDirty();
    }

    /// <summary>Shows the first step that is due.</summary>
    public void tryShowTutorial(BattleUnit hero)
    {
        if (m_stickGuideGo.Active && m_stick.isDrag())
            finishStickGuide();
        if (!m_tutorialDirty)
            return;
        m_tutorialDirty = false;
        foreach (var step in m_currentInfo)
        {
            if (!step.isDue(hero))
                continue;
            if (!step.hasNextTutorial(hero))
                step.startTutorial(false);
            m_tutorialDirty = !step.doStep(hero);
            return;
        }
    }

    public void onTutorialChange(Handle owner)
    {
        if (LocalPlayer.battle?.floor.isNoviceLevel() != true || !LocalPlayer.isHero(owner))
            return;
        m_stickGuideGo.Active = isBetween(TF_STICK_GUIDE, TF_STICK_GUIDE_END);
        setTutorialDirty();
    }

    /// <summary>Tells the player for a moment that a spell's button has to be held.</summary>
    public void showSpellHint()
    {
        if (!m_guideSpell.Active)
            m_screen.Run(flashSpellHint());
    }

    private static TutorialInfo click(Node button, TutorialInfo step, Func<bool>? isDue = null)
    {
        step.addClick(checkFlagFinished: true, button, () => BagUIUtils.checkWidget(button.Need<Widget>()) && isDue?.Invoke() != false);
        return step;
    }

    private static TutorialInfo useSkill(Node button, TutorialInfo step)
    {
        var drop = button.Need<Widget>("TutorialDrop");
        step.addUseSkillSlot(true, button, drop, () => BagUIUtils.checkWidget(drop));
        return step;
    }

    /// <summary>Whether the hero has the first flag but not yet the second.</summary>
    private static bool isBetween(TUTORIAL_FLAG begun, TUTORIAL_FLAG finished) =>
        LocalPlayer.hasFlag(begun) && !LocalPlayer.hasFlag(finished);

    private static bool isWearingDue => LocalPlayer.hero?.checkWearNoivceEquip() == true;

    private void setTutorialDirty() => m_tutorialDirty = hasSteps && !LocalPlayer.isWatchingReplay;

    /// <summary>An account that has used amulets with another character needs no introduction.</summary>
    private static void finishAmuletTutorialIfDone()
    {
        if (LocalPlayer.account?.amuletControl.checkFinishAmuletTutorial() == true && !LocalPlayer.hasFlag(TF_FINISH_AMULET))
            TutorialControl.finishTutorialCommand((byte)TF_FINISH_AMULET);
    }

    private static bool isAmuletTutorialDue() =>
        LocalPlayer.account?.amuletControl.checkFinishAmuletTutorial() == false && isBetween(TF_SK7, TF_FINISH_AMULET);

    private TutorialInfo[] chooseSteps(FloorControl floor)
    {
        if (floor.isNoviceLevel())
            return m_noviceInfo;
        if (floor.isLobby())
            return isAmuletTutorialDue() ? m_amuletInfo : [];
        return isWearingDue ? m_noviceEquipInfo : [];
    }

    /// <summary>
    /// The guide blocks the stick. Where a press leaves its flag unset, such as at an altar, at the stairs or with a full bag,
    /// the hero could never walk away.
    /// </summary>
    private TutorialInfo pickUp(Node button, TUTORIAL_FLAG flag)
    {
        var step = new TutorialInfo(0, flag);
        step.addClick(checkFlagFinished: true, button, () => BagUIUtils.checkWidget(button.Need<Widget>()) && isLootOffered());
        return step;
    }

    private bool isLootOffered() =>
        LocalPlayer.battle?.unitPool.findActiveObject(m_pickUI.getCurrentUnitHandle()) is { } unit
        && ((unit.isTreasure() && !EventHUDUtils.isSealed(unit)) || (unit.isItem() && LocalPlayer.hero?.asHero().bag.isFull(1) == false));

    private void finishStickGuide()
    {
        m_stickGuideGo.Active = false;
        TutorialControl.finishTutorialCommand((byte)TF_STICK_GUIDE_END);
    }

    private IEnumerator<Wait> flashSpellHint()
    {
        m_guideSpell.Active = true;
        yield return Wait.Seconds(SPELL_HINT_SECONDS);
        m_guideSpell.Active = false;
    }
}

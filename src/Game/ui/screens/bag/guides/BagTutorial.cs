using System.Numerics;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.tutorial;
using static ProtoC.TUTORIAL_FLAG;

namespace game.ui.uidata.bag;

/// <summary>
/// Points a new player at what to tap and drag in the bag screen. The progress is in the hero's tutorial flags; the
/// sequences are built anew each time the screen opens, so an unfinished one starts over.
/// </summary>
public sealed partial class BagTutorial(BagUIData window)
{
    private const int NOT_RUNNING = -1;
    private const string MAIN_WEAPON_SLOT = "Normal/Equipment_Item_L/Grid/EquipmentSlot (4)";
    private const string SHOES_SLOT = "Normal/Equipment_Item_R/Grid/EquipmentSlot (2)";

    private static readonly List<TutorialInfo> m_defaultInfo = [];

    private List<TutorialInfo>? m_infos;
    private List<TutorialInfo>? m_noviceEquipInfo;
    private List<TutorialInfo> m_currentInfo = m_defaultInfo;
    private int m_currIndex = NOT_RUNNING;
    private bool m_tutorialDirty;

    private TutorialInfo? current => m_currIndex >= 0 && m_currIndex < m_currentInfo.Count ? m_currentInfo[m_currIndex] : null;

    /// <summary>Chooses the sequences that apply now, and starts them if they are new.</summary>
    public void showTutorial(BattleUnit hero)
    {
        var sequences = buildCurrentInfo(hero);
        if (sequences == m_currentInfo)
            return;
        m_currentInfo = sequences;
        m_currIndex = 0;
        m_tutorialDirty = true;
    }

    /// <summary>Shows the next step, if anything has happened since the last one.</summary>
    public void tryShowTutorial(BattleUnit hero)
    {
        if (!m_tutorialDirty)
            return;
        m_tutorialDirty = false;
        for (; current is { } sequence; m_currIndex++)
        {
            if (sequence.isFlagFinished(hero))
                continue;
            var hasShownStep = sequence.doStep(hero);
            if (hasShownStep)
                return;
        }
        UITutorial.hide();
    }

    public void hideTutorial()
    {
        if (m_currentInfo.Count > 0)
            UITutorial.hide();
        m_infos = null;
        m_noviceEquipInfo = null;
        m_amuletInfos.Clear();
        m_currentInfo = m_defaultInfo;
        m_currIndex = NOT_RUNNING;
    }

    public void setTutorialDirty() => m_tutorialDirty |= current != null;

    public void setTutorialDirty(TUTORIAL_FLAG changed)
    {
        m_infos = null; // the novice floor's next lesson depends on what the hero carries now
        m_tutorialDirty |= current?.getFlag() == changed;
    }

    private List<TutorialInfo> buildCurrentInfo(BattleUnit hero)
    {
        var floor = hero.getBattle().floor;
        if (floor.isNoviceLevel())
            return m_infos ??= buildNoviceFloor(hero);
        if (trySetAmuletTutorial(hero))
            return chooseAmuletStep(hero);
        if (!floor.isNormalFirstLevel())
            return m_defaultInfo;
        m_noviceEquipInfo ??= buildWearNoviceEquip(hero);
        return m_noviceEquipInfo ?? m_defaultInfo;
    }

    private List<TutorialInfo> buildNoviceFloor(BattleUnit hero)
    {
        // The altar has no skill tab, and an earlier lesson that waits for its item would keep back the altar's own.
        if (window.m_currDetailType == BagUIData.DetailType.SoulAltar)
            return [buildSoulBind(hero)];

        // The chests can be opened in any order, so only the lessons for what the hero has found are there.
        TutorialInfo?[] lessons =
        [
            wearLoot(hero, TF_EQUIP_WEAPON, EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, MAIN_WEAPON_SLOT),
            wearLoot(hero, TF_EXCHANGE_WEAPON, EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, MAIN_WEAPON_SLOT),
            wearLoot(hero, TF_EQUIP_SHOES, EQUIP_SLOT_TYPE.EST_SHOES, SHOES_SLOT),
            hero.hasFlag(TF_EQUIP_SHOES) ? exchangeShoesSkill() : null,
            buildSoulBind(hero),
        ];
        return [.. lessons.OfType<TutorialInfo>()];
    }

    /// <summary>
    /// Points at the piece that the hero has picked up, wherever it lies; returns null without one. The overlay allows no
    /// other drag, so pointing at anything that can't be worn there would trap the player.
    /// </summary>
    private TutorialInfo? wearLoot(BattleUnit hero, TUTORIAL_FLAG flag, EQUIP_SLOT_TYPE slot, string targetPath)
    {
        if (hero.asHero().bag.fetchItems(isLoot).FirstOrDefault(static item => item.bagIndex == 0) is not { } loot)
            return null;
        var source = window.m_bagItem.getItemSlot(loot.pos);
        return dragUntilDone(flag, source.getGo(), targetPath, () => isLoot(source.getData()));

        bool isLoot(Item? item) => item is { isBind: false } && EquipControl.fitsSlot(slot, item);
    }

    /// <summary>Returns null if the shoes have no skill.</summary>
    private TutorialInfo? exchangeShoesSkill()
    {
        if (window.m_tabSkill.findRow(EQUIP_SLOT_TYPE.EST_SHOES) is not { } row)
            return null;
        var skill = need($"{BagUIData.TABS}Skill/Grid/EquipSkillInfo ({row})");
        var lesson = dragUntilDone(
            TF_EXCHANGE_SKILL, skill, $"Normal/SkillSlots/Grid/Slot ({SkillBar.TUTORIAL_SLOT})", isDue: static () => true);
        lesson.addBeginningClick(window.getTabButton(BagUIData.Tab.Skill));
        return lesson;
    }

    private TutorialInfo dragUntilDone(TUTORIAL_FLAG flag, Node source, string targetPath, Func<bool> isDue)
    {
        var sequence = new TutorialInfo(0, flag);
        var icon = source.Need<Sprite>("icon");
        addDrag(sequence, source, need(targetPath), () => BagUIUtils.checkWidget(icon) && isDue());
        // Never shown: it keeps the drag current until the flag arrives.
        sequence.addClick(checkFlagFinished: true, need(BagUIData.FRAME + "Close_Button"), static () => false);
        return sequence;
    }

    private TutorialInfo buildSoulBind(BattleUnit hero)
    {
        var sequence = new TutorialInfo(0, TF_BIND_EQUIPMENT);
        var altar = need("SoulAltar/SoulSlot");
        var background = altar.Need<Sprite>("bg");
        var icon = altar.Need<Sprite>("icon");
        addDrag(sequence, need(SHOES_SLOT), altar, () => BagUIUtils.checkWidget(background) && wearsBindableShoes());
        sequence.addClick(checkFlagFinished: true, need("SoulAltar/Commit"), () => BagUIUtils.checkWidget(icon));
        return sequence;

        bool wearsBindableShoes() => hero.equip.getEquip(EQUIP_SLOT_TYPE.EST_SHOES) is { isBind: false };
    }

    /// <summary>Returns null unless the hero carries the first floor's weapon and has yet to wear it.</summary>
    private List<TutorialInfo>? buildWearNoviceEquip(BattleUnit hero)
    {
        var generator = GlobalConfigReader.getInstance().novice_equip_generator;
        return hero.hasFlag(TF_WEAR_NOVICE_EQUIP) || hero.asHero().bag.findItemByGenerator(generator) is not { } weapon
            ? null
            : [buildWearing(hero, weapon)];
    }

    private TutorialInfo buildWearing(BattleUnit hero, Item weapon)
    {
        var sequence = new TutorialInfo(0, TF_WEAR_NOVICE_EQUIP);
        var grid = window.m_bagItem;
        if (weapon.bagIndex != grid.getCurrBagIndex())
            sequence.addClick(checkFlagFinished: false, grid.getBagSlot(weapon.bagIndex).getGo(), hero.checkWearNoivceEquip);
        addDrag(sequence, grid.getItemSlot(weapon.pos).getGo(), need(MAIN_WEAPON_SLOT), hero.checkWearNoivceEquip, waitsForFlag: true);
        return sequence;
    }

    private static bool isHintClosed() => !GuideCommandModule.getInstance().hasCommand();

    private static void addDrag(TutorialInfo sequence, Node source, Node target, Func<bool>? isReady, bool waitsForFlag = false)
    {
        var sourceIcon = source.Need<Sprite>("icon");
        var targetIcon = target.Need<Sprite>("icon");
        sequence.addDrag(waitsForFlag, source, sourceIcon, Vector3.One, target.Need<Widget>(), targetIcon, isReady);
    }

    private Node need(string path) => window.Node.Need(path);
}

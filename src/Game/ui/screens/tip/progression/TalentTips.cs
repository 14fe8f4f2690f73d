/*
 * Shows a talent: name, conditions, level, effects, affix bonuses and the cost of the next level.
 * setData looks up the talent and its next level, then fills the labels in turn. Three of them
 * share m_builder, so the lines for one label must be written out by buildText before those for
 * the next are added. When there is a next level, m_raisable records what was shown, and a click
 * on the button sends exactly that in an event.
 */
using brav.vrk.account;
using brav.vrk.talent.e;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.tutorial;
using TalentNode = game.ui.uidata.talent.TalentUIData.TalentTypeData.TalentInfo;

namespace game.ui.uidata.bag;

/// <summary>A talent with its conditions and effects, and the button that raises it.</summary>
public sealed class TalentTips : BaseTips<TalentNode>
{
    private const string MEET_COLOR = "44C9F6FF";
    private const string NORMAL_COLOR = "B9CCD7FF";

    private readonly Label m_name;
    private readonly Label m_previousCond;
    private readonly Label m_level;
    private readonly Label m_desc;
    private readonly Label m_affixLevel;
    private readonly Label m_needCount;
    private readonly Node m_levelUp_go;

    /// <summary>The last talent that had a next level, as it was when it was shown.</summary>
    private (uint talentID, uint treeID, byte curLevel) m_raisable;

    public TalentTips(Node go) : base(go)
    {
        var info = m_info.Node;
        m_name = info.Need<Label>("name");
        m_previousCond = info.Need<Label>("previousCond");
        m_level = info.Need<Label>("level");
        m_desc = info.Need<Label>("desc");
        m_affixLevel = info.Need<Label>("affixLevel");
        m_needCount = info.Need<Label>("needCount");
        m_levelUp_go = info.OnClick("needCount/levelUp", onClickLevelUp);
        // The name colour is the same for all talents, so it is set once here and not in setData.
        m_name.Color = ItemUIUtils.getItemNameColor(ITEM_QUALITY_TYPE.LGD);
        go.OnClick("close", BagUIUtils.hideTip);
    }

    protected override void setData(TalentNode node)
    {
        if (TalentInfoReader.getInstance().getItem(node.talent.talentID) is not { } talent)
            return;
        var maxLevel = TalentInfoReader.getInstance().getMaxLevel(talent.id);
        // At level 3 of 5 this is the row of level 4; at level 5 it is null. A null next removes
        // the conditions, effects and cost of a further level below.
        var next = node.level == maxLevel ? null : talent.getInfoByLevel((byte)(node.level + 1));

        setLine(m_name, TipsStringTable.TalentTips_TalentName.format(talent.name.getText(), node.level, maxLevel));
        if (LocalPlayer.character is { } character)
            showConditions(character, node, next);
        setLine(m_level, $"{TipsStringTable.TalentTips_TalentLevel}{node.level}");
        showEffects(talent, node.level, node.level == maxLevel, next);
        // Take counts rows and does not compare level numbers: at level 2 it covers the first two
        // rows of levelList, and at level 0 none. Conditions are listed here whether or not they
        // are met.
        foreach (var condition in getAffixConditions(talent.levelList.Take(node.level)))
            addAffixCondition(condition);
        buildText(m_affixLevel);
        if (next == null)
            return;

        // Set only past the check for a next level, so a talent at its maximum leaves the former
        // value. The button is a child of needCount, whose text is also set only here.
        m_raisable = (talent.id, node.treeID, node.level);
        var caption = talent.type == (uint)TALENT_TYPE.TT_BLUE
            ? TipsStringTable.TalentTips_NeedCurrentCount
            : TipsStringTable.TalentTips_NeedNormalCount;
        setLine(m_needCount, $"{caption}{next.needCount}");
    }

    /// <summary>Points at the button until the player has spent a first talent point.</summary>
    protected override void afterReposition(TalentNode node)
    {
        // The flag is only read here, not set, so the pointer can return for each talent of level
        // 0 until the flag is set elsewhere.
        if (node.level != 0 || LocalPlayer.hero == null || LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_TALENT_ADD_POINT))
            return;
        var step = new TutorialUIData.TutorialUIDataParams();
        step.setClick(m_levelUp_go);
        UITutorial.show(step);
    }

    /// <summary>
    /// Drops levels with no condition, with type -1 or with an empty affix list. Callers rely on
    /// the last check, as they read affixs[0] without testing the count.
    /// </summary>
    private static IEnumerable<AffixConditions> getAffixConditions(IEnumerable<LevelInfo> levels) =>
        levels
            .Select(static level => level.affixConditions)
            .Where(static condition => condition is { affixConditionType: not -1, affixs.Count: > 0 });

    /// <summary>
    /// The text for a required talent holds its name, the level the character has in this tree, and
    /// the level needed. A missing talent row gives an empty name, and an unknown type an empty
    /// text.
    /// </summary>
    private static string describe(PreviousCondition condition, Character character, uint treeID) =>
        (PREVIOUSCONDITION_TYPE)condition.type switch
        {
            PREVIOUSCONDITION_TYPE.PCT_TALENT when condition.body.talent is var needed =>
                TipsStringTable.TalentTips_TalentConditionString.format(
                    TalentInfoReader.getInstance().getItem(needed.talentID)?.name.getText() ?? "",
                    character.talentControl.getLevelByID(treeID, needed.talentID),
                    needed.level),
            PREVIOUSCONDITION_TYPE.PCT_USERLEVEL =>
                TipsStringTable.TalentTips_UserLevelConditionString.format(condition.body.userLevel.level),
            _ => "",
        };

    /// <summary>The generation row's own name has no translations, so it only stands in for a missing affix name.</summary>
    private static string? getAffixName(uint affixID) =>
        ItemUIUtils.getAffixName(affixID) ?? ItemGenerateAttrReader.getInstance().getItem(affixID)?.name;

    /// <summary>
    /// Lists the talent's own conditions first, then those of the next level, each coloured by
    /// whether the character meets it. At the maximum level next is null and only the first group
    /// remains.
    /// </summary>
    private void showConditions(Character character, TalentNode node, LevelInfo? next)
    {
        if (node.talent.conditions is { Count: > 0 } previous)
        {
            m_builder.addLine(TipsStringTable.TalentTips_LevelupRequires);
            foreach (var condition in previous)
                add(character.talentControl.checkMeetPreviousCondition(condition), describe(condition, character, node.treeID));
        }
        var checker = character.conditionCheckControl;
        foreach (var condition in next?.conditions ?? [])
            add(checker.checkCondition(condition), checker.buildConditionString(condition));
        buildText(m_previousCond);

        void add(bool isMet, string text) =>
            m_builder.addLine(TipsStringTable.TalentTips_RequiresConditionString, isMet ? MEET_COLOR : NORMAL_COLOR, text);
    }

    /// <summary>
    /// The order of the parts matters. Current effects and met affix bonuses come first, because
    /// addNextHeading opens a colour that is not closed again, and any line added later would take
    /// it too.
    /// </summary>
    private void showEffects(TalentInfo talent, byte level, bool isMaxLevel, LevelInfo? next)
    {
        if (talent.getInfoByLevel(level) is { } current)
        {
            m_builder.addCurrentHeading(isMaxLevel);
            m_builder.addEffect(current.descID, current.value, current.attributes);
        }
        // Only bonuses whose affixes fit right now are added, so this text shows what is in
        // effect, while the affixLevel label lists every reached condition.
        foreach (var condition in getAffixConditions(talent.levelList.Where(reached => reached.level <= level)))
            if (BattleUIUtils.checkFitAffix(condition.affixConditionType, condition.affixs))
                m_builder.addAttributes(condition.affixs[0].affixAttrID);
        if (next != null)
        {
            m_builder.addNextHeading();
            m_builder.addEffect(next.descID, next.value, next.attributes);
        }
        buildText(m_desc);
    }

    /// <summary>
    /// Writes one line per affix, with the joining word on a line of its own: two affixes under
    /// ACT_OR give the first, the word for "or", then the second. ACT_ANY names no affix and gives
    /// a count and a level instead.
    /// </summary>
    private void addAffixCondition(AffixConditions condition)
    {
        var type = (AFFIX_CONDITION_TYPE)condition.affixConditionType;
        var lines = condition.affixs.Select(affix => type == AFFIX_CONDITION_TYPE.ACT_ANY
            ? TipsStringTable.TalentTips_AnAffixReached.format(affix.affixCount, affix.affixLevel)
            : getAffixName(affix.affixID) + TipsStringTable.TalentTips_AttainLevel.format(affix.affixLevel));
        var joiner = type switch
        {
            AFFIX_CONDITION_TYPE.ACT_OR => $"\n{TipsStringTable.TalentTips_Or}\n",
            AFFIX_CONDITION_TYPE.ACT_AND => $"\n{TipsStringTable.TalentTips_And}\n",
            _ => "\n",
        };
        m_builder.addLine(string.Join(joiner, lines));
        m_builder.addLine(TipsStringTable.TalentTips_Add);
        // The first affix carries the bonus of the whole condition, so the list must not be empty;
        // getAffixConditions sees to that.
        m_builder.addAttributes(condition.affixs[0].affixAttrID);
    }

    private void onClickLevelUp()
    {
        // The id is zero until a talent with a next level has been shown, and a click then does
        // nothing.
        if (m_raisable.talentID != 0)
            EventModule.raise<OnClickLevelUpEvent>(e => (e.talentID, e.treeID, e.curLevel) = m_raisable);
    }
}

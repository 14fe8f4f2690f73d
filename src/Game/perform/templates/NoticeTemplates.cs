using brav.vrk.battle.logic.expression;
using brav.vrk.battle.logic.expression.e;
using brav.vrk.battle.logic.skill.templates;

namespace brav.vrk.battle.perform.skill.templates;

/// <summary>Texts that units say, with the speaker's name filled in.</summary>
internal static class SpokenText
{
    private const string TALKER = "<说话者>";

    /// <summary>Returns null if the table has no such text.</summary>
    public static string? find(ushort textID, Skill skill, SKILL_TARGET talker)
    {
        string? text = BubbleTextInfoReader.getInstance().getItem(textID)?.text.ToString();
        if (talker == SKILL_TARGET.ST_INVALIDE || skill.getUnit(talker) is not { } unit)
            return text;
        return text?.Replace(TALKER, unit.isHero() ? unit.asHero().charDetailData.nickname.ToString() : unit.getKindName()?.ToString());
    }
}

/// <summary>Shows a notice to the target's player: a hint, or what a talker cries.</summary>
[Record]
public partial class BattleAttention : SkillTemplatePerform
{
    [RowOf<BubbleTextInfo>] public ushort textID;
    public int duration; // milliseconds
    public SKILL_TARGET talker = SKILL_TARGET.ST_INVALIDE;

    /// <summary>Whether it only holds right now, and can't wait for other notices.</summary>
    protected virtual bool isUrgent => false;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (skill.getUnit(target) is { } reader && SpokenText.find(textID, skill, talker) is { } text)
            unit.getBattle().battleAttentionControl.pushAttention(
                reader.getPlayerID(), text, duration, isHint: talker == SKILL_TARGET.ST_INVALIDE, isUrgent);
    }
}

/// <summary>A notice that only holds right now, such as how to call something off.</summary>
[Record]
public partial class UrgentAttention : BattleAttention
{
    protected override bool isUrgent => true;
}

public enum CUSTOM_ATTENTION_TYPE : byte
{
    CAT_NORMAL,
    CAT_BUFF,
}

/// <summary>The text of a <see cref="CustomAttention"/>: one of its own, or the description of a buff.</summary>
[Record]
public partial class CustomAttentionContent
{
    [NamedBy<CUSTOM_ATTENTION_TYPE>] public byte type;
    [Body(nameof(type))] public BODY body = new();

    public string? getText() => (CUSTOM_ATTENTION_TYPE)type switch
    {
        CUSTOM_ATTENTION_TYPE.CAT_NORMAL => StringTable.getText(body.normal.text, LANG_SHEET_CODE.LCS_UI),
        CUSTOM_ATTENTION_TYPE.CAT_BUFF => BuffReader.getInstance().getItem(body.buff.id)?.desc ?? CommonStringTable.ErrorBuffInfo,
        _ => null,
    };

    public partial class BODY
    {
        [Case(CUSTOM_ATTENTION_TYPE.CAT_NORMAL)] public Normal normal = new();
        [Case(CUSTOM_ATTENTION_TYPE.CAT_BUFF)] public Buff buff;

        [Record]
        public partial class Normal
        {
            public string text = "";
        }

        [Record]
        public partial class Buff
        {
            [RowOf<BuffInfo>] public uint id;
        }
    }
}

/// <summary>Shows a notice that is put together from a prefix and a text.</summary>
[Record]
public partial class CustomAttention : SkillTemplatePerform
{
    public string prefix = "";
    public CustomAttentionContent content = new();
    public int duration; // milliseconds

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit) =>
        unit.getBattle().battleAttentionControl.pushAttention(unit.getPlayerID(), prefix + content.getText(), duration, isHint: false);
}

/// <summary>Shows a speech bubble over the unit.</summary>
[Record]
public partial class BubbleText : SkillTemplatePerform
{
    private const uint START_OFFSET = 3100;
    private const uint SHOW_TIME = 3600;

    [RowOf<BubbleTextInfo>] public int textID;

    /// <summary>Milliseconds over which the bubble fades at its end.</summary>
    public int duration;

    public SKILL_TARGET talker = SKILL_TARGET.ST_INVALIDE;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (SpokenText.find((ushort)textID, skill, talker) is not { } text)
            return;
        FrameSynchr frame = unit.getBattle().frame;
        BattleUnit.Expression bubble = unit.expression;
        bubble.type = BattleUnit.ExpressionType.BET_BUBBLE;
        bubble.duration = (uint)duration;
        bubble.startFrame = frame.currentFrame + START_OFFSET;
        bubble.endFrame = frame.currentFrame + SHOW_TIME / frame.m_frameDelta;
        bubble.chatContent.content = text;
        EventModule.raise<ExpressionEvent>(shown => (shown.handle, shown.id) = (unit.handle, textID));
    }
}

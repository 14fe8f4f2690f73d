using brav.vrk.battle.logic.skill.templates;

namespace brav.vrk.battle.logic.skill;

/// <summary>
/// The definition of a skill, buff or script: its row of the skill table, if it has one, and the templates of its definition file,
/// which is read when they are first needed. All running skills share it.
/// </summary>
public partial class SkillInfoEx : Packable
{
    private const int NOT_LOOKED_UP = -1;

    private readonly SkillHeaderInfo m_headerInfo = new();
    private SkillInfo m_info = new();
    private List<SkillTemplateBase>? templates;
    private string? filename;
    private int m_consumeItem = NOT_LOOKED_UP;

    public SKILL_TYPE type;

    public SkillInfo getInfo() => m_info;

    public SkillHeaderInfo getHeader() => m_headerInfo;

    public SKILL_TYPE getSkillType() => type;

    public string? getFileName() => filename ?? m_info.templatePath;

    public bool hasTag(ushort tag) => m_info.skillTagList?.Contains(tag) == true;

    /// <summary>Returns the buff's table row, or null if this isn't a buff.</summary>
    public BuffInfo? getBuffInfo() => type == SKILL_TYPE.ST_BUFF ? BuffReader.getInstance().getItem(m_info.id) : null;

    /// <summary>Returns the templates in file order, or null if there is no file.</summary>
    public List<SkillTemplateBase>? getTemplates()
    {
        if (templates == null && getFileName() is { } path)
            load(path);
        return templates;
    }

    public void loadTemplates()
    {
        if (shouldReload())
            load(m_info.templatePath);
    }

    public bool shouldReload()
    {
        debuger.assert(m_info.templatePath != null, $"templatePath == null , id : {m_info.id}");
        return templates == null;
    }

    public void unloadTemplates() => templates?.Clear();

    public void addTemplate(SkillTemplateBase template) => (templates ??= []).Add(template);

    public void setTemplates(List<SkillTemplateBase> list) => templates = list;

    /// <summary>The item that pays for the skill; 0 if none does.</summary>
    public int getConsumeItem()
    {
        if (m_consumeItem == NOT_LOOKED_UP)
            m_consumeItem = (SKILL_COST_TYPE)m_info.baseCostType == SKILL_COST_TYPE.SCT_ITEM ? findConsumeItem() : 0;
        return m_consumeItem;
    }

    public void dump(Message message) => message.pack(m_info);

    public void load(Message message) => message.unpack(ref m_info!);

    private int findConsumeItem()
    {
        foreach (ItemInfo item in ItemReader.getInstance().getAllItem().Values)
            if ((ITEM_TYPE)item.type == ITEM_TYPE.IT_SKILL && item.body.skill.skillID == m_info.id)
                return (int)item.id;
        return 0;
    }
}

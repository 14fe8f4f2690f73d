using brav.debug.profile;

namespace brav.vrk.battle.logic.skill.etc;

/// <summary>The skills by their ids, and the definitions that are asked for by the path of their file.</summary>
public sealed class SkillReader : DataReader_16<SkillReader, SkillInfoEx>
{
    private readonly Dictionary<string, SkillInfoEx>?[] m_pathInfos = new Dictionary<string, SkillInfoEx>?[(int)SKILL_TYPE.ST_COUNT];

    /// <summary>The definition of a file; each kind of skill has one of its own.</summary>
    public SkillInfoEx getSkillInfoByPath(string path, SKILL_TYPE type)
    {
        Dictionary<string, SkillInfoEx> infos = m_pathInfos[(int)type] ??= [];
        if (infos.TryGetValue(path, out SkillInfoEx? info))
            return info;

        RuntimeMonitor? monitor = RuntimeMonitor.tryStart(RuntimeMonitor.MontiorType.MT_FUNC);
        info = new SkillInfoEx();
        info.load(path);
        info.type = type;
        infos.Add(path, info);
        monitor?.stop("cost:{0} getpath:{1}", path, "");
        return info;
    }

    /// <summary>The buff's definition, with the buff's id and tags.</summary>
    public SkillInfoEx getSkillInfoByBuff(BuffInfo buffInfo)
    {
        SkillInfoEx definition = buffInfo.getInfo();
        SkillInfo info = definition.getInfo();
        if (buffInfo.skillTagList != null)
            info.skillTagList = buffInfo.skillTagList;
        info.id = (ushort)buffInfo.id;
        return definition;
    }

    protected override void onInited()
    {
        m_configName = nameof(SkillInfo);
        base.onInited();
    }
}

using System.Diagnostics.CodeAnalysis;
using brav.vrk.battle.logic.skill.components;
using brav.vrk.battle.logic.skill.etc;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>
/// One step on a skill's timeline. All running skills of a definition share its templates, so a template keeps nothing of
/// a run in its own fields: that belongs in the body of the run's <see cref="SkillTemplate"/>.
/// </summary>
public abstract class SkillTemplateBase : Packable
{
    /// <summary>The length of a logic frame in milliseconds.</summary>
    public const int FRAME = ProtoC.FrameSynchr.FRAME_LENGTH;

    /// <summary>0 keeps the template off the timeline; others may still call it by its index.</summary>
    public int active;

    /// <summary>Milliseconds of the skill's time after which the template enters.</summary>
    public int time;

    /// <summary>The duration in milliseconds.</summary>
    public int length;

    public List<SkillComponent>? m_components;

    /// <summary>The template's index in its definition.</summary>
    public int index;

    /// <summary>States for reuse. They keep their bodies, which would seldom fit another template.</summary>
    private readonly Stack<SkillTemplate> m_unusedStates = [];

    [SuppressMessage("Determinism", "DET005", Justification = "A free state keeps nothing that a skill depends on.")]
    public SkillTemplate takeState() => m_unusedStates.TryPop(out SkillTemplate? state) ? state : new SkillTemplate();

    [SuppressMessage("Determinism", "DET005", Justification = "A free state keeps nothing that a skill depends on.")]
    public void releaseState(SkillTemplate state) => m_unusedStates.Push(state);

    /// <summary>Selects and resets the body that the template keeps its state in.</summary>
    public virtual void buildData(SkillTemplate data) { }

    /// <summary>One frame of the template, between enter and leave.</summary>
    public virtual void routine(Skill skill, SkillTemplate data, int deltaTime)
    {
        doRoutine(skill, data, deltaTime);
        if (m_components == null)
            return;
        foreach (SkillComponent component in m_components)
            component.doRoutine(skill, data);
    }

    /// <returns>False to refuse the entry.</returns>
    public virtual bool doEnter(Skill skill, SkillTemplate data) => true;

    public virtual void doLeave(Skill skill, SkillTemplate data) { }

    public virtual bool doRoutine(Skill skill, SkillTemplate data, int deltaTime) => true;

    public virtual void restart(Skill skill, SkillTemplate data)
    {
        doLeave(skill, data);
        enter(skill, data);
    }

    /// <summary>Writes the class name and the parameters, as in a definition file.</summary>
    public virtual void pack(Message message)
    {
        message.pack(GetType().FullName);
        dump(message);
    }

    /// <summary>Reads the parameters. The caller has read the class name.</summary>
    public virtual void unpack(ref Message message) => load(message);

    /// <summary>True for a logic template, false for a presentation template.</summary>
    public virtual bool isLogic() => true;

    /// <summary>Returns whether the template skips the unit as dead.</summary>
    public virtual bool checkDead(BattleUnit unit) => unit.isDead();

    public void enter(Skill skill, SkillTemplate data)
    {
        if (!doEnter(skill, data))
            data.forceStop();
    }

    public void leave(Skill skill, SkillTemplate data) => doLeave(skill, data);

    public virtual void dump(Message message)
    {
        message.pack(time);
        message.pack(length);
        message.pack((byte)(m_components?.Count ?? 0));
        if (m_components == null)
            return;
        foreach (SkillComponent component in m_components)
            dumpComponent(message, component);
    }

    public virtual void load(Message message)
    {
        message.unpack(ref time);
        message.unpack(ref length);
        byte count = 0;
        message.unpack(ref count);
        m_components = count == 0 ? null : new List<SkillComponent>(count);
        for (; count > 0; count--)
            m_components!.Add(loadComponent(message));
    }

    protected static SkillParamInfo? findParam(int paramID) => SkillParamReader.getInstance().getItem((uint)paramID);

    /// <summary>Truncates towards zero; the product can't overflow.</summary>
    protected static int percentOf(int value, int percent) => (int)((long)value * percent / 100);

    private static void dumpComponent(Message message, SkillComponent component)
    {
        using var _ = Pooled.take(out StreamMessage content);
        content.reset();
        component.dump(content);
        message.pack(component.GetType().FullName);
        message.pack((ushort)content.getSize());
        message.writeData(content.getCacheData(out int start), start, content.getSize());
    }

    private static SkillComponent loadComponent(Message message)
    {
        string? name = null;
        message.unpack(ref name);
        ushort size = 0;
        message.unpack(ref size);
        SkillComponent component = SkillClasses.createComponent(name)
            ?? throw new InvalidDataException($"no skill component is called {name}");
        component.load(message);
        return component;
    }
}

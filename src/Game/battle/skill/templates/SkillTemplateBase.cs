using brav.vrk.battle.logic.skill.components;
using brav.vrk.battle.logic.skill.etc;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>
/// One step on a skill's timeline. All running skills of a definition share its templates, so a template keeps nothing of
/// a run in its own fields: that belongs into the body of the run's <see cref="SkillTemplate"/>.
/// </summary>
public abstract class SkillTemplateBase : Packable
{
    /// <summary>Milliseconds of a logic frame.</summary>
    public const int FRAME = 66;

    /// <summary>0 keeps the template off the timeline; others may still call it by its index.</summary>
    public int active;

    /// <summary>Milliseconds of the skill's time after which the template enters.</summary>
    public int time;

    /// <summary>Milliseconds that it lasts.</summary>
    public int length;

    public List<SkillComponent>? m_components;

    /// <summary>Its place in the definition.</summary>
    public int index;

    /// <summary>Selects the body that the run needs and sets it to its first values.</summary>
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

    /// <returns>Whether the template has anything to do.</returns>
    public virtual bool doEnter(Skill skill, SkillTemplate data) => true;

    public virtual void doLeave(Skill skill, SkillTemplate data) { }

    public virtual bool doRoutine(Skill skill, SkillTemplate data, int deltaTime) => true;

    public virtual void restart(Skill skill, SkillTemplate data)
    {
        doLeave(skill, data);
        enter(skill, data);
    }

    /// <summary>Writes the template with the name of its class, as it stands in a definition file.</summary>
    public virtual void pack(Message message)
    {
        message.pack(GetType().FullName);
        dump(message);
    }

    /// <summary>Reads what follows the name.</summary>
    public virtual void unpack(ref Message message) => load(message);

    /// <summary>Whether it belongs to the battle's logic rather than to what is shown of it.</summary>
    public virtual bool isLogic() => true;

    /// <summary>Whether the template passes over the unit for being dead.</summary>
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
        StreamMessage content = ClassObjectPool<StreamMessage>.getInstance().get();
        content.reset();
        component.dump(content);
        message.pack(component.GetType().FullName);
        message.pack((ushort)content.getSize());
        message.writeData(content.getCacheData(out int start), start, content.getSize());
        ClassObjectPool<StreamMessage>.getInstance().release(content);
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

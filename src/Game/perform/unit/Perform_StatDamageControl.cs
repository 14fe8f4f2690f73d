using brav.vrk.battle.perform;

/// <summary>Sums up the damage that a unit takes, by kind, for the damage statistics panel.</summary>
[RegisterControl(typeof(BattleUnit))]
public sealed class Perform_StatDamageControl(BattleUnit owner) : UnitPerformControl(owner)
{
    private readonly long[] m_damages = new long[(int)DamageType.Count];

    public enum DamageType
    {
        Physics,
        Magic,
        Fire,
        Ice,
        Flash,
        Light,
        Dark,
        Real,
        Count,
    }

    /// <summary>The logic frame of the first damage; 0 while there is none.</summary>
    public uint beginFrame { get; private set; }

    private long frameCount => battle.frame.currentFrame - beginFrame;

    public override bool isEnabled() => true;

    public void addPhysicalDamage(long damage) => add(DamageType.Physics, damage);

    public void addRealDamage(int damage) => add(DamageType.Real, damage);

    /// <param name="type">A <see cref="SKILL_DAMAGE_TYPE"/>; only the five elements count.</param>
    public void addMagicDamage(long damage, int type)
    {
        const int FIRST = (int)SKILL_DAMAGE_TYPE.SDT_FLAME;
        if (type is >= FIRST and <= (int)SKILL_DAMAGE_TYPE.SDT_DARK)
            add(DamageType.Fire + (type - FIRST), damage);
    }

    public long getDamage(int index) => m_damages[index];

    public long getTotalDamage() => m_damages.Sum() - m_damages[(int)DamageType.Magic];

    /// <summary>Returns the whole seconds since the first damage.</summary>
    public long getTime() => battle.frame.m_frameDelta * frameCount / 1000;

    public long getDPS() => frameCount == 0 ? getTotalDamage() : getTotalDamage() * 1000 / frameCount / battle.frame.m_frameDelta;

    public void clear()
    {
        beginFrame = 0;
        Array.Clear(m_damages);
    }

    public override void close() => clear();

    protected override void init() => clear();

    private void add(DamageType type, long damage)
    {
        if (beginFrame == 0)
            beginFrame = battle.frame.currentFrame;
        m_damages[(int)type] += damage;
    }
}

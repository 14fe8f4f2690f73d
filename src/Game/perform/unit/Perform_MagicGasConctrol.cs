/*
 * Reacts to a magic gas event by looking up the victim among the active units and calling flash on
 * its control. Each flash adds a particle to the list and restarts one shared countdown. The late
 * routine runs the countdown and has the listed particles removed when it reaches 0, as does
 * closing the control.
 */
using brav.vrk.battle.logic.attribute.e;

namespace brav.vrk.battle.perform.common;

/// <summary>Flashes a hero who gains magic gas. All flashes are removed together, some time after the last gain.</summary>
[RegisterControl(typeof(BattleUnit), LateRoutine = true)]
public sealed class Perform_MagicGasConctrol(BattleUnit owner) : UnitPerformControl(owner)
{
    private const string FLASH = "Effects/Prefab/Dark/Dark_moqi_flash";
    private const int FLASH_TIME = 3000;

    private readonly List<ParticleItem> m_MoqiParticleItemList = [];
    private int m_time;

    public override bool isEnabled() => unit.isHero() && base.isEnabled();

    public override void lateRoutine(int deltaTime)
    {
        m_time = Math.Max(0, m_time - deltaTime);
        if (m_time == 0)
            clearMoqiParticleItem();
    }

    public override void close() => clearMoqiParticleItem();

    protected override void init() => m_time = 0;

    private void clearMoqiParticleItem() => battle.perform_particleControl?.removeParticles(m_MoqiParticleItemList);

    private void flash()
    {
        if (unit.pgoControl?.showEffect(FLASH, new() { followPos = true }) is { } effect)
            m_MoqiParticleItemList.Add(effect);
        // Restarts the full time even if no effect could be shown. With gains at 0 and 2000 ms,
        // both flashes stay until about 5000 ms.
        m_time = FLASH_TIME;
    }

    [RegisterEvent(typeof(BattleInfoEvent))]
    public sealed class onAddMagicGasEvent : EventHandler
    {
        public override void onEvent(EventBase e)
        {
            if (e is BattleInfoEvent { type: BattleInfoType.Moqi } gain && BattleModule.getInstance().getBattle() is { } battle)
                battle.unitPool.findActiveObject(gain.victim)?.getControl<Perform_MagicGasConctrol>()?.flash();
        }
    }
}

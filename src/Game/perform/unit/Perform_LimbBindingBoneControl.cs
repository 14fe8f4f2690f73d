using Engine;

namespace brav.vrk.battle.perform.common;

/// <summary>Makes a bone of another unit's model follow this limb, after the animation has posed it.</summary>
[RegisterControl(typeof(BattleUnit))]
public sealed class Perform_LimbBindingBoneControl(BattleUnit owner) : UnitPerformControl(owner)
{
    private Node? m_binding_target;

    public override bool isEnabled() => unitType == UNIT_TYPE.HT_LIMB && base.isEnabled();

    public void setBindingTarget(Node bone) => m_binding_target = bone;

    public override void close()
    {
        LateUpdateActionInvoker.Instance?.rmvListener(lateUpdate);
        m_binding_target = null;
    }

    protected override void init() => LateUpdateActionInvoker.Instance?.addListener(lateUpdate);

    private void lateUpdate()
    {
        if (!m_binding_target.IsAlive() || unit.performLocationControl is not { } location)
            return;
        m_binding_target.Forward = location.getPerformDirection().AsEngineVector3();
        m_binding_target.WorldPosition = location.getPerformPosition().AsEngineVector3();
    }
}

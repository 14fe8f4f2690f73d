/*
 * Compares the stealth attribute with the look last applied and acts only when they differ.
 * Entering stealth adds a material change request, and leaving it removes that same request. While
 * the unit has no material control, the applied state stays as it is, so the change is made once
 * the control exists.
 */
namespace brav.vrk.battle.perform.common;

/// <summary>Gives a unit the stealth look while it is stealthed.</summary>
[RegisterControl(typeof(BattleUnit), LateRoutine = true)]
public sealed class Perform_StealthControl(BattleUnit owner) : UnitPerformControl(owner)
{
    private bool m_stealth;
    /// <summary>
    /// Kept while the look is applied, because removal needs the very object that was added.
    /// </summary>
    private MaterialChangeRequest? m_matChangeRequest;

    public bool doStealth => unit.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.STEALTH) != 0;

    public override bool isEnabled() => true;

    public override void lateRoutine(int deltaTime)
    {
        if (unit.materialControl is not { } materials || doStealth == m_stealth)
            return;
        m_stealth = !m_stealth;
        if (m_stealth)
            changeStealth(materials);
        else
            restoreStealth(materials);
    }

    protected override void init() => m_stealth = false;

    private void changeStealth(Perform_MaterialControl materials)
    {
        m_matChangeRequest = MaterialChangeRequest.createStealth(materials.getChangeRequest());
        materials.addChangeRequest(m_matChangeRequest);
    }

    private void restoreStealth(Perform_MaterialControl materials)
    {
        materials.rmvChangeRequest(m_matChangeRequest);
        m_matChangeRequest = null;
    }
}

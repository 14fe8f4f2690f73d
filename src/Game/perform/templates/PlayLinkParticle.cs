/*
 * Keeps one effect stretched between the template's unit and the unit that targetID names. What
 * belongs to one use is held in the template data: buildData empties it, and doEnter fills in the
 * two ends and loads the effect. Each doRoutine moves the effect's nodes to the ends again, as the
 * units may have moved. doLeave passes the effect to ParticleReaper and empties the state.
 */
using System.Numerics;
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.utils;
using Engine;

namespace brav.vrk.battle.perform.skill.templates;

/// <summary>Stretches an effect between two units, by its nodes "head" and "tail".</summary>
[Record]
public partial class PlayLinkParticle : SkillTemplatePerform
{
    public string assetPath = "";
    public string sourceSocket = "";
    public string targetSocket = "";
    public VInt3 sourceOffset; // in thousandths
    public VInt3 targetOffset;

    /// <summary>Stored, but not used.</summary>
    public int scale;

    public int stopEmitDelay; // milliseconds
    public int invisibleDelay;

    /// <summary>The unit at the far end.</summary>
    public SKILL_TARGET targetID;

    public override void buildData(SkillTemplate data)
    {
        PlayLinkParticleData link = data.body.playLinkParticleData ??= new();
        link.sourceTransform = link.targetTransform = link.particleTransform = link.particleHead = link.particleTail = null;
    }

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (data.body.playLinkParticleData is not { } link || skill.getUnit(targetID) is not { } far)
            return;
        link.sourceTransform = findEnd(unit, sourceSocket);
        link.targetTransform = findEnd(far, targetSocket);
        // There is only one effect; with several summoned units it is attached to the last.
        link.particleTransform ??= unit.getBattle().resourceControl.loadAsync(assetPath).getProxy();
        placeEnds(link);
    }

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (data.body.playLinkParticleData is { } link)
            placeEnds(link);
    }

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        if (data.body.playLinkParticleData?.particleTransform is not { } effect)
            return;
        // The delays are stored in milliseconds and passed on in seconds, so 1500 becomes 1.5.
        ParticleReaper.Attach(effect, Thousandths.toFloat(stopEmitDelay), Thousandths.toFloat(invisibleDelay), effect.Destroy);
        // Drops the reference to the effect, so a second doLeave does nothing and a later doEnter
        // loads a new one.
        buildData(data);
    }

    /// <summary>
    /// Falls back to the model itself if the socket isn't found; null means that the unit has no
    /// model.
    /// </summary>
    private static Node? findEnd(BattleUnit unit, string socket) =>
        unit.pgoControl?.getGameObject() is { } model ? GameObjectUtils.getSocket(model, socket) ?? model : null;

    /// <summary>
    /// The offset turns with the end: (0, 0, 1000) lies one unit along the node's own Z axis.
    /// </summary>
    private static Vector3 getPoint(Node end, VInt3 offset) => end.WorldPosition + Vector3.Transform(Thousandths.toVector(offset), end.WorldRotation);

    private void placeEnds(PlayLinkParticleData link)
    {
        // Looked up again on each call until found, because an effect that loads asynchronously
        // may not have its children yet.
        link.particleHead ??= GameObjectUtils.getChild(link.particleTransform, "head");
        link.particleTail ??= GameObjectUtils.getChild(link.particleTransform, "tail");
        // If an end is missing or destroyed, the effect stays where it was last placed.
        if (link.particleHead == null || link.particleTail == null || !link.sourceTransform.IsAlive() || !link.targetTransform.IsAlive())
            return;
        link.particleHead.WorldPosition = getPoint(link.sourceTransform, sourceOffset);
        link.particleTail.WorldPosition = getPoint(link.targetTransform, targetOffset);
    }
}

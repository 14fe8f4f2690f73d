/*
 * Matches a unit's effects to its buffs by marking and sweeping in each late pass. For every
 * active buff, show picks the rule for its stacks and marks the entry it finds, or adds one;
 * removeUnseen then drops unmarked entries and clears the other marks. An entry is known by buff
 * id and the rule's layerCount, so crossing a threshold swaps the effect within one pass. Marks
 * are false between passes, which clear and close rely on.
 */
using brav.vrk.battle.perform.utils;

namespace brav.vrk.battle.perform.common;

/// <summary>Keeps exactly one effect on a unit for each of its buffs that has a matching effect rule.</summary>
[RegisterControl(typeof(BattleUnit), LateRoutine = true)]
public sealed class Perform_BuffVfxControl(BattleUnit owner) : UnitPerformControl(owner)
{
    private readonly List<BuffParticleItem> m_particleItemList = [];

    /// <summary>Returns the last rule that applies at this number of stacks, or null.</summary>
    public static BuffVfxInfo? getProperBuffVfxInfo(int layerCount, BuffInfo info)
    {
        // Searching from the end gives the highest threshold only if the rules are sorted by
        // ascending layerCount. With rules for 1, 3 and 5 stacks, a buff with 4 skips 5 and gets
        // 3. Missing rules start the index at -1, so the loop doesn't run.
        for (int i = (info.effectRules?.Count ?? 0) - 1; i >= 0; i--)
        {
            if (info.effectRules![i].layerCount <= layerCount)
                return info.effectRules[i];
        }
        return null;
    }

    public override bool isEnabled() => unitType != UNIT_TYPE.HT_LIMB && base.isEnabled();

    /// <summary>
    /// The passes use pgoControl without a null check, so this control must not start before that
    /// one has.
    /// </summary>
    public override bool checkStart() => unit.pgoControl?.isStarted() == true;

    public ParticleItem? findBuffParticleItem(string name)
    {
        foreach (BuffParticleItem entry in m_particleItemList)
        {
            if (entry.particleItem.isNamed(name))
                return entry.particleItem;
        }
        return null;
    }

    public override void lateRoutine(int deltaTime)
    {
        List<Handle> buffs = unit.buff.buffs;
        // The pass must go on when the buffs are gone but entries remain, as their effects still
        // have to be removed. A pass that returns here leaves existing entries untouched.
        if (buffs.Count + m_particleItemList.Count == 0 || unit.isDead() || !unit.pgoControl!.isResLoaded)
            return;
        foreach (Handle handle in buffs)
        {
            if (battle.skillPool.findActiveObject(handle) is { } buff && buff.getBuffInfo() is { } info)
                show(info, buff.getLayer());
        }
        removeUnseen();
    }

    /// <summary>Outside a pass no entry is marked as alive, so this removes all of them.</summary>
    public void clear() => removeUnseen();

    public override void close() => clear();

    protected override void init() => m_particleItemList.Clear();

    private void show(BuffInfo info, int layerCount)
    {
        if (getProperBuffVfxInfo(layerCount, info) is not { } rule || !rule.shouldPerform(unit))
            return;
        // Two active buffs with the same id and rule share one entry, and so one effect.
        int index = findBuffParticle(info.id, rule.layerCount);
        // The entries are structs, so the marked copy has to be written back into the list. If
        // addEffect returns null, nothing is stored and the next pass tries again.
        if (index >= 0)
            m_particleItemList[index] = m_particleItemList[index] with { isAlive = true };
        else if (addEffect(rule) is { } effect)
            m_particleItemList.Add(new BuffParticleItem(info.id, rule.layerCount, effect, isAlive: true));
    }

    private int findBuffParticle(uint buffID, byte triggerLayer)
    {
        for (var i = 0; i < m_particleItemList.Count; i++)
        {
            if (m_particleItemList[i].buffid == buffID && m_particleItemList[i].triggerLayer == triggerLayer)
                return i;
        }
        return -1;
    }

    private ParticleItem? addEffect(BuffVfxInfo rule)
    {
        if (unit.pgoControl!.getGameObject() is not { } visual || unit.getInfo() is not { } info)
            return null;
        // The three scales are thousandths and multiply: 1000, 1500 and 2000 give 1 * 1.5 * 2 = 3.
        return unit.pgoControl.showEffect(rule.assetPath, new()
        {
            socket = GameObjectUtils.getSocket(visual, rule.socket),
            offset = new VInt3(rule.xOffset, rule.yOffset, rule.zOffset),
            scale = Thousandths.toFloat(info.modelScale) * Thousandths.toFloat(info.buffScale) * Thousandths.toFloat(rule.scale),
            yawRot = rule.yRot,
            followPos = true,
            followRot = rule.followRot,
            followDir = rule.followDir,
            stopEmitDelay = rule.stopEmitDelay,
            invisibleDelay = rule.invisibleDelay,
        });
    }

    /// <summary>Removes the entries that this pass hasn't marked, and clears the marks for the next.</summary>
    private void removeUnseen()
    {
        // Going backwards keeps RemoveAt from shifting entries that are still to be visited.
        for (int i = m_particleItemList.Count - 1; i >= 0; i--)
        {
            BuffParticleItem entry = m_particleItemList[i];
            if (entry.isAlive)
            {
                m_particleItemList[i] = entry with { isAlive = false };
                continue;
            }
            battle.perform_particleControl?.removeParticle(entry.particleItem);
            m_particleItemList.RemoveAt(i);
        }
    }

    private readonly record struct BuffParticleItem(uint buffid, byte triggerLayer, ParticleItem particleItem, bool isAlive);
}

/*
 * Sends a renumbered copy of a skill list, taken at construction, and finishes as successful on
 * any ack without reading it.
 */
namespace brav.vrk.battle.logic.net.command;

/// <summary>Saves a copy of the hero's skill bar on the server.</summary>
public sealed class SetEquipedSkillCommand(List<EquipedSkill> skills) : SessionCommand
{
    /// <summary>
    /// The index is the place in the given list, whatever the skill's own index was: the third
    /// skill gets 2.
    /// </summary>
    private readonly List<EquipedSkill> m_equipedSkills =
    [
        .. skills.Select(static (skill, index) =>
            new EquipedSkill { index = index, id = skill.id, level = skill.level, equipSlotIndex = skill.equipSlotIndex }),
    ];

    public override void start()
    {
        session.doSetEquipedSkill(m_equipedSkills);
        onAnswer<P_SC_SetEquipedSkill_Ack>(_ => finish(true));
    }
}

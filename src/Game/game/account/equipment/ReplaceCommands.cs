/*
 * Replaces one attribute or skill of an item in two steps: a roll, which names the target, the
 * entry's index and the item to consume, and then a confirmation, which carries only the player's
 * yes or no. A confirmation names no item, so it has meaning only after a roll. The abstract bases
 * hold the shared answer handling, while each concrete class sends its request in excute and ties
 * its own ack type to that handling in registerCommand. Both paths call onResult before they raise
 * their event.
 */
using brav.vrk.battle.logic.equip.e;
using brav.vrk.item.e;
using game.ui.uidata.bag;

namespace brav.vrk.item.command;

/// <summary>Rolls a replacement for one entry of an item from a second item, which is consumed.</summary>
/// <param name="oldInfo">Handed back in the event.</param>
public abstract class ReplaceEquipCommand(ChosenItem target, int infoIndex, ChosenItem cost, object? oldInfo) : ItemCommand(target, cost)
{
    protected readonly ChosenItem m_target = target;
    protected readonly ChosenItem m_cost = cost;
    protected readonly int m_infoIndex = infoIndex;

    /// <summary>
    /// Success needs both a code of 0 and the ack's own flag: code 0 with isSuccess false still
    /// raises the event as a failure. Refusals raise it too, with newInfo passed on as it came,
    /// null included.
    /// </summary>
    protected void onRolled(int code, int itemVersion, bool isSuccess, object? newInfo)
    {
        onResult(code, itemVersion);
        EventModule.raise<ReplaceEquipEvent>(e =>
        {
            (e.isSuccess, e.handle) = (code == 0 && isSuccess, m_hero.handle);
            (e.infoIndex, e.oldInfo, e.newInfo) = (m_infoIndex, oldInfo, newInfo);
        });
    }
}

public sealed class ReplaceEquipAttrCommand(ChosenItem target, int attrIndex, ChosenItem cost, object? oldInfo)
    : ReplaceEquipCommand(target, attrIndex, cost, oldInfo)
{
    protected override void excute() => session.ReplaceEquipAttrReq(
        m_target.uuid, m_target.bagType, m_target.bagIndex, m_target.pos, m_infoIndex,
        m_cost.uuid, m_cost.bagType, m_cost.bagIndex, m_cost.pos);

    protected override void registerCommand() =>
        onAnswer<P_SC_ReplaceAttr_Ack>(ack => onRolled(ack.code, ack.itemVersion, ack.isSuccess, ack.attr));
}

public sealed class ReplaceEquipSkillCommand(ChosenItem target, int skillIndex, ChosenItem cost, object? oldInfo)
    : ReplaceEquipCommand(target, skillIndex, cost, oldInfo)
{
    protected override void excute() => session.ReplaceEquipSkillReq(
        m_target.uuid, m_target.bagType, m_target.bagIndex, m_target.pos, m_infoIndex,
        m_cost.uuid, m_cost.bagType, m_cost.bagIndex, m_cost.pos);

    protected override void registerCommand() =>
        onAnswer<P_SC_ReplaceSkill_Ack>(ack => onRolled(ack.code, ack.itemVersion, ack.isSuccess, ack.skill));
}

/// <summary>Takes or declines the replacement that was rolled.</summary>
public abstract class ItemCommandConfirm(bool isReplace, ReplaceMode mode) : ItemCommand
{
    protected readonly bool m_isReplace = isReplace;

    /// <summary>
    /// Declining is also a successful command, so the flag is checked here: only a replacement that
    /// was taken raises ReplaceEvent, with the mode telling attribute from skill.
    /// </summary>
    protected override void onSuccessImp()
    {
        if (m_isReplace)
            EventModule.raise<ReplaceEvent>(e => e.replaceType = (byte)mode);
    }

    protected void onConfirmed(int code, int itemVersion)
    {
        onResult(code, itemVersion);
        // Raised for refusals and declined offers as well. The event doesn't carry the player's
        // choice, so code 0 alone doesn't mean that the item changed.
        EventModule.raise<ReplaceEquipConfirmEvent>(e => (e.code, e.handle) = (code, m_hero.handle));
    }
}

public sealed class ReplaceEquipAttrConfirmCommand(bool isReplace) : ItemCommandConfirm(isReplace, ReplaceMode.Attribute)
{
    protected override void excute() => session.ReplaceEquipAttrConfirm(m_isReplace);

    protected override void registerCommand() =>
        onAnswer<P_SC_ReplaceAttrConfirm_Ack>(ack => onConfirmed(ack.code, ack.itemVersion));
}

public sealed class ReplaceEquipSkillConfirmCommand(bool isReplace) : ItemCommandConfirm(isReplace, ReplaceMode.Skill)
{
    protected override void excute() => session.ReplaceEquipSkillConfirm(m_isReplace);

    protected override void registerCommand() =>
        onAnswer<P_SC_ReplaceSkillConfirm_Ack>(ack => onConfirmed(ack.code, ack.itemVersion));
}

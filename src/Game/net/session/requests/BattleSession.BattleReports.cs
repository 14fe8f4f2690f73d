/*
 * Reports how a battle went: deaths, passed floors, damage, boss drops and what validation found.
 * The four hero logs share getMainWeapon, which reads the weapon from the gain info of the unit's
 * battle, so the unit must belong to a battle that holds such info. A validated gain takes several
 * messages in a fixed order: a header, the recorded messages one by one, then a finish message.
 * The records are written into the session's m_tempMsg, which is refilled for the next one after
 * sending.
 */
using brav.vrk.account.e;

namespace brav.vrk.battle.logic.net;

// Requests: what players and the validator report about a battle.
public partial class BattleSession
{
    // The weapon type of a hero without a weapon, which the server expects in two forms.
    private const int NO_WEAPON = -1;
    /// <summary>
    /// Used by the two damage logs, while the death and pass logs use -1. The two agree in their
    /// low byte, since -1 cut to eight bits is 255, but as ints they differ and cannot be swapped.
    /// </summary>
    private const int NO_WEAPON_FOR_DAMAGE = 255;

    /// <summary>A recorded message is preceded by a time, a direction and its size.</summary>
    private const int RECORD_HEAD_SIZE = sizeof(long) + sizeof(byte) + sizeof(uint);

    /// <summary>
    /// Besides the weapon and level, this log names the killer, which the unit must already carry
    /// when the call is made.
    /// </summary>
    public void doSaveDeadLog(BattleUnit unit, int floor)
    {
        // A hero without a weapon yields ID 0 and type -1 here.
        var (weaponID, weaponType) = getMainWeapon(unit, NO_WEAPON);
        send(new P_CS_SaveDeadData_Ntf
        {
            level = unit.attribute.level,
            floor = floor,
            weaponID = weaponID,
            weaponType = weaponType,
            killerID = unit.killerID,
            killerType = unit.killerType,
        });
    }

    public void doSavePassLog(BattleUnit unit, int floor)
    {
        // Same lookup and same -1 as for a death, but no killer is sent.
        var (weaponID, weaponType) = getMainWeapon(unit, NO_WEAPON);
        send(new P_CS_SavePassData_Ntf
        {
            level = unit.attribute.level,
            floor = floor,
            weaponID = weaponID,
            weaponType = weaponType,
        });
    }

    public void doSaveDamageLog(BattleUnit unit, int floor)
    {
        // The missing weapon type is 255 here, not -1.
        var (weaponID, weaponType) = getMainWeapon(unit, NO_WEAPON_FOR_DAMAGE);
        send(new P_CS_SaveDamageData_Ntf
        {
            level = unit.attribute.level,
            floor = floor,
            weaponID = weaponID,
            weaponType = weaponType,
            damage = unit.damage,
        });
    }

    public void doSaveBearDamageLog(BattleUnit unit, int floor)
    {
        // Differs from the damage log in its packet and in reading bearDamage instead of damage.
        var (weaponID, weaponType) = getMainWeapon(unit, NO_WEAPON_FOR_DAMAGE);
        send(new P_CS_SaveBearDamageData_Ntf
        {
            level = unit.attribute.level,
            floor = floor,
            weaponID = weaponID,
            weaponType = weaponType,
            bearDamage = unit.bearDamage,
        });
    }

    /// <summary>Only raises <see cref="PassInstanceEvent"/>; the server is not told.</summary>
    public void sendPassInstanceEvent(BattleUnit unit) => EventModule.raise<PassInstanceEvent>(e =>
    {
        // Both values come from the unit's battle, so the unit must still be in one when the event
        // is raised.
        var (floor, pass) = (unit.getBattle().floor, unit.getBattle().floorPassControl);
        e.difficulty = floor.difficulty;
        e.floor = floor.currentFloor;
        e.battleFieldType = (byte)floor.getBattleFieldType();
        // The comparison with true is needed because the call yields null when the unit has no
        // team control; that case counts as 0, the same as not passing in a team.
        e.team = unit.getControl<UnitTeamControl>()?.passesInTeam() == true ? (byte)1 : (byte)0;
        // The guild check runs on hunting levels alone; elsewhere the left side is false and the
        // pass control is not asked.
        e.sameGuild = floor.isHuntingLevel() && pass.containGuildMember(unit.getPlayerID());
    });

    /// <summary>
    /// Empty slots are skipped, so a position in the sent list is not a slot number: slots holding
    /// 12, nothing and 40 are sent as 12, 40.
    /// </summary>
    public void sendDamageCommand(long dps, Pool<Item> equips, int time)
    {
        var request = new P_CB_ReportDamage_Req { dps = dps, duration = time, equips = [] };
        for (var slot = 0; slot < equips.Count; slot++)
            if (equips[slot] is { } item)
                request.equips.Add((int)item.id);
        send(request);
    }

    public void doSavaBossDrops(int randomSeed, List<int> bossDropList) =>
        send(new P_CB_BossDrop_Ntf { randomSeed = randomSeed, dropItems = bossDropList });

    public void requestValidateBattle() => send(CB_VALIDATEBATTLE_REQ);

    /// <summary>Reports a hero's gains as the validator computed them.</summary>
    public void sendValidateBattleResultInfo(
        string battleID, int userID, string nickname, uint frame, string useDebugCommand, List<Message> messageList)
    {
        // The header goes first because the records that follow carry neither battle nor user.
        send(new P_CB_ValidateGain_Ntf
        {
            battleID = battleID,
            frameNum = frame,
            userID = userID,
            nickname = nickname,
            useDebugCommand = useDebugCommand,
        });
        // Records go out in list order, each wrapped from a copy of its data.
        foreach (var message in messageList)
            sendRecorded(message.copyData());
        // Closes the sequence even when the list is empty; then the header is followed directly by
        // this message.
        send(CB_VALIDATEGAINFINISH_NTF);
    }

    /// <summary>
    /// Carries no battle or user, just the last frame with a gain; it is separate from the finish
    /// message that closes a single hero's gains.
    /// </summary>
    public void sendValidateBattleFinish(uint lastGainFrame) =>
        send(new P_CB_ValidateBattleFinish_Ntf { lastGainFrame = lastGainFrame });

    /// <summary>
    /// Wraps one message as a record: the total size, a head of 8 + 1 + 4 = 13 bytes, then the
    /// body. The order of the pack calls is the layout on the wire.
    /// </summary>
    private void sendRecorded(byte[] message)
    {
        // This size counts head and body, so a body of 100 bytes gives 113. It must fit a ushort,
        // which allows bodies of up to 65,522 bytes.
        m_tempMsg.ID(CB_VALIDATEGAINDATA_NTF).pack((ushort)(RECORD_HEAD_SIZE + message.Length));
        // Time and direction are sent as zero, but they still take up their 9 bytes, which
        // RECORD_HEAD_SIZE counts. The types of the literals matter: 0L packs a long and the cast
        // packs a byte.
        m_tempMsg.pack(0L);
        m_tempMsg.pack((byte)0);
        // Counts the body alone, unlike the size packed first.
        m_tempMsg.pack((uint)message.Length);
        m_tempMsg.writeData(message);
        sendMessage(m_tempMsg);
    }

    /// <summary>
    /// The caller chooses the type that stands for no weapon; the ID is then 0. The gain info
    /// itself is expected to exist, since only its mainWeapon is tested for null.
    /// </summary>
    private static (int id, int type) getMainWeapon(BattleUnit unit, int noWeaponType) =>
        unit.getBattle().validate.getGainInfo(unit.playerID).mainWeapon is { } weapon
            ? ((int)weapon.id, (int)weapon.body.equip.type)
            : (0, noWeaponType);
}

/*
 * Receives the battle's messages through static handlers that take the session and the message and
 * return true. They have the same shape as the callback that SessionCommand.onMessage registers,
 * which also returns true once its handler has run. No handler here reads its message, uses its
 * session or keeps state, so they don't depend on each other or on the order of arrival.
 */
namespace brav.vrk.battle.logic;

// The battle's own notices: frames, actions, units, saves and what ends it.
public static partial class Cmd_Battle
{
    [Pending]
    public static bool onBattleStartBrd(Session session, Message message) => true;

    /// <summary>
    /// The message stays unread, so a frame changes nothing in the battle here.
    /// </summary>
    [Pending]
    public static bool onFrameSyncharNtf(Session session, Message message) => true;

    [Pending]
    public static bool onFrameActionNtf(Session session, Message message) => true;

    [Pending]
    public static bool onPutUnitDataStartNtf(Session session, Message message) => true;

    [Pending]
    public static bool onPutUnitDataNtf(Session session, Message message) => true;

    /// <summary>
    /// Sends nothing back on the session.
    /// </summary>
    [Pending]
    public static bool onSaveDataReq(Session session, Message message) => true;

    [Pending]
    public static bool onBeckonReq(Session session, Message message) => true;

    [Pending]
    public static bool onNextFloor(Session session, Message message) => true;

    [Pending]
    public static bool onCorpseDataNtf(Session session, Message message) => true;

    [Pending]
    public static bool onReviveCountNtf(Session session, Message message) => true;

    [Pending]
    public static bool onUnlockNtf(Session session, Message message) => true;

    [Pending]
    public static bool onKillBossNtf(Session session, Message message) => true;

    [Pending]
    public static bool onCheckFrameNtf(Session session, Message message) => true;

    /// <summary>
    /// Finishes no command, unlike the answer handlers that a SessionCommand registers.
    /// </summary>
    [Pending]
    public static bool onBattleCmdAck(Session session, Message message) => true;

    [Pending]
    public static bool onUdpConvNtf(Session session, Message message) => true;

    [Pending]
    public static bool onSaveCorpseAck(Session session, Message message) => true;

    [Pending]
    public static bool onResetBattle(Session session, Message message) => true;

    [Pending]
    public static bool onMpRaidKickUserNtf(Session session, Message message) => true;

    [Pending]
    public static bool onReportDamageAck(Session session, Message message) => true;

    /// <summary>
    /// Closes no screen and raises no event.
    /// </summary>
    [Pending]
    public static bool onLastBattleNtf(Session session, Message message) => true;
}

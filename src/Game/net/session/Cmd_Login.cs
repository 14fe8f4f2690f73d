namespace brav.vrk.battle.logic.net.command;

/// <summary>Notices of the sign-in.</summary>
[Pending]
public static class Cmd_Login
{
    public static bool onWorldListNtf(Session session, Message message) => true;
}

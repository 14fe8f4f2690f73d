namespace brav.vrk.amulet;

/// <summary>Notices of amulet experience and fragments.</summary>
[Pending]
public static class Cmd_Amulet
{
    public static bool onUpdateAmuletFragmentNtf(Session session, Message message) => true;

    public static bool onUpdateAmuletExpNtf(Session session, Message message) => true;
}

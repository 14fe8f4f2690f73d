/*
 * Accepts each item notice by returning true without reading the session or the message, so no
 * item changes here.
 */
namespace brav.vrk.item;

/// <summary>Notices of changed items.</summary>
[Pending]
public static class Cmd_Item
{
    public static bool onUpdateItemNtf(Session session, Message message) => true;

    public static bool onDeleteItemNtf(Session session, Message message) => true;

    public static bool onUpdateBattleItemBrd(Session session, Message message) => true;
}

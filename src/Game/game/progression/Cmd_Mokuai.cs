/*
 * Accepts the notices about magic blocks and the extractor by returning true, without reading the
 * session or the message, so none of them changes any state here.
 */
namespace brav.vrk.mokuai;

/// <summary>Notices of magic blocks and the extractor.</summary>
[Pending]
public static class Cmd_Mokuai
{
    public static bool onUpdateMokuaiNtf(Session session, Message message) => true;

    public static bool onRemoveMokuaiNtf(Session session, Message message) => true;

    public static bool onDebugCreateAck(Session session, Message message) => true;

    public static bool onMokuaiExpChangeNtf(Session session, Message message) => true;

    public static bool onUpdateExtractorDataNtf(Session session, Message message) => true;
}

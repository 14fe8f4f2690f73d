namespace LocalServer.Game.Conversations;

/// <summary>The key-value store that the client keeps on the server, for example for its tutorial flags.</summary>
[Conversation]
public static class CustomDataConversation
{
    public static void Load(User user, P_CS_LoadCustomData_Req _)
    {
        var values = user.Section<CustomValues>().values;
        user.Send(new P_SC_LoadCustomData_Ack { count = (uint)values.Count });
        user.SendInBatches(values, batch => new P_SC_LoadCustomData_Ntf { customStringList = batch });
    }

    /// <summary>Each value is stored as it arrives, so there is nothing to prepare.</summary>
    public static void StartSave(User user, P_CS_SaveDataStart_Ntf _) { }

    public static void Save(User user, P_CS_SaveCustomData_Ntf entry)
    {
        var values = user.Section<CustomValues>().values;
        values.RemoveAll(value => value.key == entry.key);
        values.Add(new CustomString { key = entry.key, value = entry.value });
    }

    public static void Delete(User user, P_CS_DeleteCustomData_Ntf deleted) =>
        user.Section<CustomValues>().values.RemoveAll(value => deleted.keys.Contains(value.key));

    public static P_SC_SaveDataEnd_Ack EndSave(User user, P_CS_SaveDataEnd_Req _) => new();

    public static P_SC_GetUuid_Ack GetUuid(User user, P_CS_GetUuid_Req _) => new() { uuid = ItemFactory.NewUuid() };
}

[Record]
public sealed partial class CustomValues
{
    public List<CustomString> values = [];
}

public static partial class ProtoC
{
    /// <summary>Announces, before the world selection answer, that this server knows all messages with an <see cref="ExtensionAttribute"/>.</summary>
    [Message(462)]
    [Extension]
    public partial class P_SC_Extensions_Ntf;
}

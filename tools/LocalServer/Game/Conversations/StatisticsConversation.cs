/*
 * Receives the clients' reports and discards them, without reading their content or changing any
 * state.
 */
namespace LocalServer.Game.Conversations;

/// <summary>Reports meant for the operator's statistics. This server keeps none.</summary>
[Conversation]
public static class StatisticsConversation
{
    public static void ReportDelay(Connection connection, P_CS_ReportDelayData_Ntf _) { }

    public static void ReportTutorialStep(Player player, P_CB_ReportGuideProgress_Ntf _) { }

    public static void ReportDeath(Player player, P_CS_SaveDeadData_Ntf _) { }

    public static void ReportPass(Player player, P_CS_SavePassData_Ntf _) { }

    public static void ReportDamageDealt(Player player, P_CS_SaveDamageData_Ntf _) { }

    public static void ReportDamageTaken(Player player, P_CS_SaveBearDamageData_Ntf _) { }

    /// <summary>
    /// This report is a request, unlike the notifications above, so it is answered with an empty
    /// acknowledgement even though its figures go unused.
    /// </summary>
    public static P_BC_ReportDamage_Ack ReportDamagePerSecond(Player player, P_CB_ReportDamage_Req _) => new();
}

using System.Reflection;
using LocalServer.Game;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.server;

public sealed class HandlerTests
{
    private static readonly Type[] s_exempt =
    [
        // Handled by the UDP channel.
        typeof(P_CS_UdpLogin_Req), typeof(P_CS_TestUdp_Req),

        // Records of the client's log files.
        typeof(P_CB_TestBattleData_Ntf), typeof(P_CB_TestActionData_Ntf), typeof(P_CB_SaveBattleData_Ntf),

        // Part of the protocol, but the client has no code that sends them.
        typeof(P_CB_TestValidateData_Ntf), typeof(P_CS_QueryUploadFile_Req), typeof(P_CS_TakeHandBookLevelReward_Req),
        typeof(P_CS_LoadFixedData_Req), typeof(P_CS_GetInstanceData_Req), typeof(P_CS_GetRoomList_Req),
        typeof(P_CS_SaveShopPurchaseRecord_Ntf),
    ];

    [Fact]
    public void Every_message_that_the_client_can_send_has_a_handler()
    {
        var unhandled =
            from type in typeof(ProtoC).GetNestedTypes()
            where type.Name.StartsWith("P_C", StringComparison.Ordinal)
            where type.GetCustomAttribute<MessageAttribute>() is { } message && !Handlers.Exists(message.Id)
            select type.Name;

        Assert.Equal(s_exempt.Select(type => type.Name).Order(), unhandled.Order());
    }
}

/*
 * Checks that passwords and tokens stay out of the network log. One test writes a login frame
 * through NetLog and examines the file, and the other searches the protocol's records for secret
 * fields without the Secret attribute.
 */
using System.Reflection;
using System.Text;
using lumo.pyxo;

namespace Game.Tests.pyxo;

public sealed class NetLogTests : GameFixture
{
    /// <summary>
    /// The log is a singleton that outlives this test, so it is cleared before the fixture is taken
    /// down.
    /// </summary>
    public override void Dispose()
    {
        NetLog.getInstance().clear();
        base.Dispose();
    }

    [Fact]
    public void Frames_are_logged_with_their_secrets_masked()
    {
        NetLog log = NetLog.getInstance();
        log.config(folder);

        var message = new Message();
        new ProtoC.P_CS_UdpLogin_Req { token = "t0k3n" }.dump(message.ID(ProtoC.CS_UDPLOGIN_REQ));
        byte[] frame = message.copyData();
        log.netlog("client", "10.0.0.1", 9000, frame, 0, frame.Length, isReceived: false);
        // Without its last byte, the token has no closing zero. It must be masked all the same.
        byte[] cut = [.. frame[..^1]];
        log.netlog("client", "10.0.0.1", 9000, cut, 0, cut.Length, isReceived: true);
        log.clear();

        string path = Assert.Single(Directory.GetFiles(folder, "client_*_10.0.0.1_9000.bin", SearchOption.AllDirectories));
        byte[] kept = File.ReadAllBytes(path);
        // Both directions share one file. Each frame has 13 bytes in front: the direction is at
        // offset 8, 0 for sent and 1 for received, and the length is in the four bytes from 9.
        Assert.Equal(13 + frame.Length + 13 + cut.Length, kept.Length);
        Assert.Equal((0, frame.Length), (kept[8], BitConverter.ToInt32(kept, 9)));
        Assert.Equal(1, kept[13 + frame.Length + 8]);
        Assert.DoesNotContain("t0k", Encoding.Latin1.GetString(kept));
        Assert.Contains("*****\0", Encoding.Latin1.GetString(kept));
        // The caller's frame keeps its token, so the masking must not touch the array passed in.
        Assert.Equal("t0k3n", Encoding.Latin1.GetString(frame).Substring(frame.Length - 6, 5));
    }

    [Fact]
    public void Every_password_and_token_is_marked()
    {
        // DeclaredOnly reports an inherited field once, at the type that declares it. The search
        // goes by name and by the two text types.
        IEnumerable<string> unmarked = typeof(ProtoC).Assembly.GetTypes()
            .Where(type => typeof(Packable).IsAssignableFrom(type) && type.FullName!.StartsWith("ProtoC+"))
            .SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly))
            .Where(field => field.FieldType == typeof(string) || field.FieldType == typeof(UTF8String))
            .Where(field => field.Name.Contains("password", StringComparison.OrdinalIgnoreCase)
                || field.Name.Contains("token", StringComparison.OrdinalIgnoreCase))
            .Where(field => field.GetCustomAttribute<SecretAttribute>() == null)
            .Select(field => $"{field.DeclaringType}.{field.Name}");
        Assert.Empty(unmarked);
    }
}

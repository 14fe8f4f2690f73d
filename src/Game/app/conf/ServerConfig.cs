namespace brav.conf;

/// <summary>A game server that the player can choose.</summary>
public sealed class ServerConfig
{
    public string name = "";
    public string ip = "";
    public ushort port;
    public byte serverIndex;

    public void load(string name, string ip, ushort port, byte serverIndex = 0) =>
        (this.name, this.ip, this.port, this.serverIndex) = (name, ip, port, serverIndex);
}

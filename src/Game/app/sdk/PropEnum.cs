/// <summary>What the publisher's service can tell of the device and the installation.</summary>
public enum PropEnum
{
    channelType,
    game,
    mac,
    imei,
    osVer,
    terminInfo,
    media,
    exitGame,
}

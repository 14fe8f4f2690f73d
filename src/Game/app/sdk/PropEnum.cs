/// <summary>The properties of the device and the installation that the publisher's service provides.</summary>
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

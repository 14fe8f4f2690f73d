namespace brav.ui;

public static partial class UIPaths
{
    public const string SELECT_PLAY_MODE = "VRK/SelectPlayMode";
    public const string TRANSPORT = "VRK/TransportUI";
}

namespace brav.ui;

public static partial class UIPaths
{
    public const string TEAM = "VRK/TeamUI";
    public const string CHOOSE_MODE = "VRK/ChooseModeUI";
    public const string CHALLENGE = "VRK/ChallengeUI";
    public const string HUNTER = "VRK/HunterUI";
    public const string FUBEN_INFO = "VRK/Fubeninfo";
    public const string FUBEN_MAP = "VRK/Fubenmap";
}

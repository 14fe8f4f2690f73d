namespace game.ui.uidata.taoismCompass;

[Pending]
public sealed class TaoismCompassUIData : UIBaseData
{
    public readonly record struct Params(Handle altarHandler, bool openRevert);
}

using brav.conf;
using Engine;
using Engine.Widgets;

/// <summary>A button that opens a web page. It is only there on one distribution channel.</summary>
public sealed partial class JumpURL : Component, ITouchHandler
{
    [Stored] public string url = "";
    [Stored] public byte channelCode;

    protected override void OnEnabled()
    {
        if (channelCode != GMConfig.Instance.channel)
            Node.Active = false;
    }

    void ITouchHandler.OnClick()
    {
        if (url.Length > 0)
            Browser.Open(url);
    }
}

using System.Text;
using sdk;

namespace Game.Tests.app.sdk;

/// <summary>Assets, downloads and speech recognition on a phone.</summary>
public sealed class PhoneTests : AppFixture
{
    private readonly FakePhone m_phone = new();

    [Fact]
    public void Packaged_files_are_read_through_the_phone()
    {
        startOn(m_phone);
        var content = "http://server"u8.ToArray();
        m_phone.answers["getAssets"] = _ => "assets";
        m_phone.answers["open"] = _ => "stream";
        m_phone.answers["available"] = _ => content.Length;
        m_phone.answers["read"] = arguments =>
        {
            content.CopyTo((byte[])arguments[0]!, 0);
            return content.Length;
        };
        Assert.Equal("http://server", Encoding.UTF8.GetString(SDKInterface.loadAsset("patch.conf")));
        Assert.Contains("assets.open(patch.conf)", m_phone.calls);
        Assert.Equal("stream.close()", m_phone.calls[^1]);
    }

    [Fact]
    public void Missing_resources_are_fetched_on_phones_only()
    {
        LebianSdk.Instance.openDownload();
        Assert.Empty(log);

        startOn(m_phone);
        LebianSdk.Instance.closeDownload();
        Assert.Equal(["LebianSdk.closeDownload(activity)"], m_phone.calls);
    }

    [Fact]
    public void Speech_is_recognised_once_the_service_is_initialised()
    {
        startOn(m_phone);
        m_phone.answers["getResult"] = _ => "你好";
        XunfeiInterface.startRecognize(XunfeiInterface.SPEECHTYPE.NO_UI);
        Assert.Equal(("", 0), (XunfeiInterface.getResult(), XunfeiInterface.volume()));
        Assert.Empty(m_phone.calls);

        XunfeiInterface.init("app");
        XunfeiInterface.startRecognize(XunfeiInterface.SPEECHTYPE.NO_UI);
        Assert.Equal("你好", XunfeiInterface.getResult());
        Assert.Equal(["XunfeiRec.init(activity, app)", "XunfeiRec.startRecognize(1)", "XunfeiRec.getResult()"], m_phone.calls);
    }
}

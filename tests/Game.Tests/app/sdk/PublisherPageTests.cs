using Assets.Scripts.game;
using brav;
using brav.conf;
using brav.review;
using brav.vrk.account;
using Engine;
using game;
using sdk;

namespace Game.Tests.app.sdk;

public sealed class PublisherPageTests : AppFixture
{
    [Fact]
    public void The_community_page_is_opened_with_the_signed_identity_of_the_player()
    {
        writeServices(new() { ["community.address"] = "http://forum", ["community.key"] = "12345678" });
        SDKInterface.SarvidoWeCommunity();
        Assert.Empty(openedPages);

        GameDataCenter.getInstance().currentAccount = new Account { userID = 1 };
        GameDataCenter.getInstance().currentCharacter = new Character { charData = new() { nickname = "A" } };
        time.reset(now: 2, timeZone: 0);
        SDKInterface.SarvidoWeCommunity();
        var sign = brav.utils.HashUtils.md5hash("312C412C32,12345678");
        Assert.Equal([$"http://forum/?user-validate.htm&userid=312C412C32&sign={sign}"], openedPages);
    }

    [Theory]
    [InlineData("file:///bin/sh")]
    [InlineData("calc")]
    [InlineData("")]
    public void Only_web_pages_are_opened(string address)
    {
        Browser.Open(address);
        Assert.Empty(openedPages);
    }

    [Theory]
    [InlineData(null, "")]
    [InlineData("HTTP://Host/a", "HTTP://Host/a")]
    [InlineData("""{"CN":"http://cn","EN":"http://en"}""", "http://cn")]
    [InlineData("""{"EN":"http://en"}""", "")]
    [InlineData("[1]", "")]
    [InlineData("nothing", "")]
    public void A_configured_address_may_depend_on_the_region(string? text, string address) =>
        Assert.Equal(address, AnalysisUrlUtils.AnalysisUrl(text));

    [Theory]
    [InlineData(true, 0, false)]
    [InlineData(true, -1, true)]
    [InlineData(true, 60, true)]
    [InlineData(true, -60, false)]
    [InlineData(false, 0, true)]
    public void Players_are_asked_for_a_review_until_they_have_answered(bool enabled, int answer, bool hasReviewed)
    {
        GMConfig.Instance.review.enabled = enabled;
        Preferences.Set(ReviewModule.STORED_ANSWER, answer is 0 or ReviewModule.ANSWERED ? answer : time.now() + answer);
        Assert.Equal(hasReviewed, ReviewModule.getInstance().hasReviewed);
    }
}

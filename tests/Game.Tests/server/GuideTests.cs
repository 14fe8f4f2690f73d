/*
 * Fetches the beginners' guide by the client's own route: the activity's row gives the address,
 * GMConfig resolves it against the test server, and the page has to begin in the chosen language.
 */
using brav.conf;
using brav.localization;
using brav.vrk.common.etc;
using game.ui.uidata.activity;
using static ProtoC;

namespace Game.Tests.server;

public sealed class GuideTests : ServerFixture
{
    private const ushort GUIDE = 22;

    [Theory]
    [InlineData(LANG_TYPE.CN, "◆ 先见见白樵")]
    [InlineData(LANG_TYPE.EN, "Meet Bai Qiao")]
    [InlineData(LANG_TYPE.TC, "◆ 先見見白樵")]
    [InlineData(LANG_TYPE.JP, "まず白樵に会う")]
    [InlineData(LANG_TYPE.KR, "먼저 백초를 만나세요")]
    public async Task The_beginners_guide_opens_in_the_players_language(LANG_TYPE language, string begin)
    {
        // Both settings are static and outlast a case, so each case sets them before the address
        // is built.
        LocalizationConfigure.regionCode = (int)language;
        GMConfig.baseAddress = Server.Address;
        var address = NoticeAddress.build(ActivityInfoReader.getInstance().getItem(GUIDE)!);

        using var browser = new HttpClient();
        var page = await browser.GetStringAsync(GMConfig.resolveAddress(address!));

        // Compares the third line of the page only.
        Assert.Equal(begin, page.Split('\n')[2]);
    }
}

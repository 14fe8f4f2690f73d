using brav.vrk.battle.fwordsensor;
using brav.vrk.common;

namespace Game.Tests.game.social;

public sealed class ForbiddenWordTests : GameFixture
{
    [Theory]
    [InlineData("A b", "* *")]
    [InlineData("x-ab-x", "x-**-x")]
    [InlineData("灯火下的坏蛋", "灯火下的**")]
    [InlineData("abbey", "**bey")]
    [InlineData("cde", "***")]
    [InlineData("cdx", "**x")] // "cd" still counts although "cde" was added later
    [InlineData("", "")]
    public void Words_are_masked_and_separators_between_their_letters_are_kept(string text, string masked)
    {
        var sensor = new FwordSensor();
        sensor.LoadNonsense(" ");
        sensor.LoadSensitive("AB\r\n坏蛋\ncd\ncde\nunended");

        Assert.Equal(masked, sensor.Replace(text));
        Assert.Equal(masked != text, sensor.HasFword(text));
    }

    [Theory]
    [InlineData("守灯人7", true)]
    [InlineData("Lamp7", true)]
    [InlineData("守灯人Lamp", false)]
    [InlineData("灯·人", false)]
    [InlineData("lamp?", false)]
    [InlineData("ランプ", false)]
    public void A_name_must_use_one_script_and_no_symbols(string name, bool allowed)
    {
        Assert.Equal(allowed, ForbidWordInfoReader.getInstance().checkNickName(name, out string same));
        Assert.Equal(name, same);
    }
}

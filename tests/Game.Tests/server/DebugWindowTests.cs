using Engine;
using Engine.Input;

public sealed class DebugWindowTests : ClientFixture
{
    [Fact]
    public void A_developer_types_a_line_and_recalls_it()
    {
        server.HasDevelopers = true;
        enterCamp();
        goToFloor(1);

        press(Key.Enter);
        ((SyntheticInput)Platform.Input).Type("lvup 2");
        step();
        press(Key.Enter);
        press(Key.Up);
        press(Key.Enter);
        settle();

        Assert.Equal(5, hero.attribute.level);
    }

    private static void press(Key key)
    {
        var keys = (SyntheticInput)Platform.Input;
        keys.Press(key);
        step(2);
        keys.Release(key);
        step(2);
    }
}

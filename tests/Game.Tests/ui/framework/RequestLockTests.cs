/*
 * Checks that a RequestLock reports true once while a request is pending and false once when it
 * ends, whether by success, by failure or by a reset of the command module.
 */
using brav.core;
using brav.ui;

namespace Game.Tests.ui.framework;

public sealed class RequestLockTests : ScreenTest
{
    private sealed class Request : Command
    {
        public override void start() { }
    }

    [Theory]
    [InlineData("answered")]
    [InlineData("refused")]
    [InlineData("dropped")]
    public void A_lock_is_held_until_the_request_ends_in_any_way(string ending)
    {
        var changes = new List<bool>();
        var request = new Request();
        new RequestLock(changes.Add).hold();
        AssetsCommandModule.getInstance().addCommand(request);
        step(5);
        // The list grows with every call, so one entry also rules out repeated locking.
        Assert.Equal([true], changes);

        if (ending == "dropped")
            AssetsCommandModule.getInstance().reset();
        else
            request.finish(ending == "answered");
        step(2);
        Assert.Equal([true, false], changes);
    }
}

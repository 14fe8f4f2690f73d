using brav.vrk.battle.logic.validate;
using Engine;
using Engine.Widgets;
using LocalServer.Game;

public abstract partial class ClientFixture
{
    private int waitingLeaves => server.Transact(() => server.Section<ValidationQueue>().leaves.Count);

    /// <summary>Starts the client again as a validator, which works off the server's queue.</summary>
    protected void validateAll()
    {
        Assert.NotEqual(0, waitingLeaves);
        restartClient();
        ValidateModule.getInstance().startValidate(server.IP, server.ValidatorPort, ValidateModule.UNLIMITED);
        runUntil(() => waitingLeaves == 0);
    }

    /// <summary>Taps the button of a developer's tool panel that has this text.</summary>
    protected void tapTool(string text)
    {
        var tools = World.TopNodes.Where(static root => root.Get<ToolPanel>() != null).SelectMany(static root => root.Children);
        tap(tools.Single(tool => tool.Active && tool.GetBelow<Label>()!.Text == text));
        step();
    }
}

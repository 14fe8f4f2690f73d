using brav.vrk.battle.logic.validate;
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
}

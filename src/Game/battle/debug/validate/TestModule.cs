namespace brav.vrk.battle.logic.validate;

/// <summary>Runs the commands of a test script one after another, so that one that fails doesn't drop the rest.</summary>
[RegisterModule(Load = true, Routine = true)]
public sealed class TestModule : Module<TestModule>
{
    private readonly Queue<Command> m_commandList = [];

    public bool enable;

    public void addCommand(Command command) => m_commandList.Enqueue(command);

    public override int routine(int deltaTime)
    {
        if (enable && !CommandModule.getInstance().hasCommand() && m_commandList.TryDequeue(out var command))
            CommandModule.getInstance().addCommand(command);
        return 0;
    }
}

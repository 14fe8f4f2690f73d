namespace game;

/// <summary>Reports what the command queue was doing.</summary>
public sealed class CommandInfoReporter : Reporter<CommandInfoReporter>
{
    public override string getReportName() => "commandInfo";

    public void dumpInfo()
    {
        writeLine("<=================================CommandInfo=================================>");
        writeLine(CommandModule.getInstance().getDebugInfo2());
    }
}

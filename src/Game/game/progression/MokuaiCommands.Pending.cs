/*
 * Declares the commands for the board, the extractor and the magic bottle. Their constructors drop
 * the arguments and no class overrides a member, so running one does only what Command does.
 */
namespace brav.vrk.mokuai;

[Pending]
public sealed class SetMopanCommand : Command
{
    public SetMopanCommand(byte x, byte y, string uuid) { }
}

[Pending]
public sealed class InjectExtractorCommand : Command
{
    public InjectExtractorCommand(byte type, int bagIndex, int pos) { }
}

[Pending]
public sealed class ExtractorLevelupCommand : Command;

[Pending]
public sealed class ExtractorAccelerateLevelUpCommand : Command;

[Pending]
public sealed class TakeMagicBottleCommand : Command;

[Pending]
public sealed class MagicBottleLevelUpCommand : Command
{
    public MagicBottleLevelUpCommand(int bagIndex, int pos) { }
}

/*
 * Handles two words. "mk" creates and places blocks; it is bound with registerCommand, so its
 * handler separates what happens for every line from what only the sender's client does. "mkc"
 * turns its sub-word into a command for the extractor or the bottle, or else into a page of the
 * block screen.
 */
using brav.vrk.mokuai;
using game.ui.uidata.mokuai;

namespace brav.vrk.battle.logic;

// Words about magic blocks, the extractor and the magic bottle.
public sealed partial class Debug_Command
{
    [RowOf<UnitInfo>] private const uint EXTRACTOR_ID = 196;

    private const string MOKUAI_USAGE = "Usage : \n\texa : accelerate extractor level up \n\tget-e : get extractor data\n\tload : load mokuai"
        + "\n\tinject extractor\n\tex-lvup : extractor levelup\n\ttake-mb : take magic bottle\n\tlvup-mb : magic bottle levelup";

    /// <summary>
    /// Looked up only after the commands of onMokuaiCommand, so a key that equals one of its
    /// command words, such as "load", would never open a page.
    /// </summary>
    private static readonly Dictionary<string, MokuaiUIData.MKU_DetailType> s_mokuaiPages = new()
    {
        ["ext"] = MokuaiUIData.MKU_DetailType.Extractor,
        ["mopan"] = MokuaiUIData.MKU_DetailType.MoPan,
        ["jianshe"] = MokuaiUIData.MKU_DetailType.Jianshe,
        ["moping"] = MokuaiUIData.MKU_DetailType.MopingLevelUp,
        ["mokuai"] = MokuaiUIData.MKU_DetailType.MokuaiLevelUp,
        ["chongzhu"] = MokuaiUIData.MKU_DetailType.MokuaiChongzhu,
    };

    private void registerBlockWords()
    {
        registerCommand("mk", onSetMokuai);
        registerLocal("mkc", onMokuaiCommand);
    }

    private static void onSetMokuai(DebugLine line)
    {
        // This must stay above the isOwn test: a validated line comes from a record and isn't own,
        // so the mark would be lost below it.
        if (line.battle.frame.isValidateMode())
            line.hero.asHero().useDebugCommand += "debug set mokuai";
        if (!line.isOwn || character == null)
            return;
        if (line.count < 2)
        {
            logLines("mk create [id] [level]", "mk set [x] [y] [uuid]");
            return;
        }

        if (line[1] == "create" && line.tryGet(2, out uint id) && line.tryGet(3, out byte level))
        {
            // The count is optional: "mk create 7 2 3" sends ID 7 at level 2 three times. A
            // missing count, or one that doesn't fit a byte, such as 300, means 1; 0 sends
            // nothing.
            for (var count = line.getOr<byte>(4, 1); count > 0; count--)
                session.sendMKCreate(id, level);
        }
        else if (line[1] == "set" && line.tryGet(2, out byte x) && line.tryGet(3, out byte y) && line[4] != "")
        {
            request(new SetMopanCommand(x, y, line[4]));
        }
        line.hero.asHero().mopan.show();
        if (line[1] != "show")
            character.mokuaiControl.show();
    }

    private static void onMokuaiCommand(DebugLine line)
    {
        // "inject" without a readable byte also gives null. It is then left out of the usage
        // warning below, as is an empty sub-word, so both end silently.
        Command? command = line[1] switch
        {
            "exa" => new ExtractorAccelerateLevelUpCommand(),
            "get-e" => new GetExtractorDataCommand(),
            "load" => new LoadMokuaiCommand(),
            "inject" when line.tryGet(2, out byte type) => new InjectExtractorCommand(type),
            "ex-lvup" => new ExtractorLevelupCommand(),
            "take-mb" => new TakeMagicBottleCommand(),
            "lvup-mb" => new MagicBottleLevelUpCommand(),
            _ => null,
        };
        if (command != null)
            request(command);
        else if (s_mokuaiPages.TryGetValue(line[1], out var page))
            openScreen(UIPaths.MOKUAI, new MokuaiUIData.MokuaiUIDataParams(page, line.battle.unitPool.findUnitByID(EXTRACTOR_ID)!));
        else if (line[1] is not ("" or "inject"))
            debuger.warning(MOKUAI_USAGE);
    }
}

/*
 * Shows a handbook entry, which is either an item or a fashion piece. setData writes the name
 * first; an entry in the LIMIT state then gets only a mystery text. Otherwise an item's rows come
 * from showRule, inherited from GenerateRuleTips, and the sources are turned into one joined line
 * by getSources and the two describe methods.
 */
using brav.vrk.battle.logic.fashion;
using brav.vrk.battle.logic.floor;
using Engine;
using Engine.Widgets;
using game.ui.uidata.handbook;

namespace game.ui.uidata.bag;

/// <summary>A handbook entry: what the piece can be at its highest level, and where it is found.</summary>
public sealed class HandBookTips(Node go) : GenerateRuleTips<HandBookUIData.ItemData>(go)
{
    private readonly LangText MYSTERY = StringTable.getText("？？？？？");
    private readonly Label m_gainWay = go.Need<Label>("Anchor/Scroll View/Info/way");

    protected override void setData(HandBookUIData.ItemData entry)
    {
        var info = entry.handbookInfo;
        var id = HandBookInfoReader.getInstance().getID(info);
        // A fashion piece is named by its own control and takes the colour of the LGD quality, as
        // no item record is read for it.
        if (!info.isItem())
            setName(FashionInfoControl.getInstance().getFashionName(id), (byte)ITEM_QUALITY_TYPE.LGD);
        else if (ItemReader.getInstance().getItem(id) is { } item)
            setName($"{item.name} Lv.Max", item.quality);

        if (entry.state == HandBookUIData.ItemState.LIMIT)
        {
            // Not setLine, which would also show the divider.
            m_explain.Text = MYSTERY;
            m_explain.Node.Active = true;
            return;
        }
        // Fashion pieces skip this, since only items have a generation rule to look up here.
        if (info.isItem())
            showRule(EquipGeneraterRuleReader.getInstance().getMaxLevelRuleID(id));
        // A span without difficulties is described by an empty text, which would leave a stray
        // separator in the joined line.
        var sources = getSources(info.sources).Where(static text => text.Length > 0);
        setLineUnlessEmpty(m_gainWay, string.Join(StringTable.getText("，"), sources));
    }

    /// <summary>The list ends at the first kind of source that has no description.</summary>
    private static IEnumerable<string> getSources(List<HandBookSource> sources) => sources
        .Select(static source => (source, pattern: HandBookSourceInfoReader.getInstance().getItem(source.sourceType)?.desc))
        .TakeWhile(static entry => entry.pattern != null)
        .SelectMany(static entry => describe(entry.source, entry.pattern!));

    /// <summary>
    /// The source type decides which part of the body is read. Adventure and bopi give one text per
    /// span, normal one per name, forge a single text, and other types none.
    /// </summary>
    private static IEnumerable<string> describe(HandBookSource source, LangText pattern) =>
        (HANDBOOK_SOURCE_TYPE)source.sourceType switch
        {
            HANDBOOK_SOURCE_TYPE.HST_FORGE => [pattern.format(source.body.forge.value.ToString())],
            HANDBOOK_SOURCE_TYPE.HST_ADVENTURE => source.body.adventure.diffDetail.Select(span => describe(span, pattern)),
            HANDBOOK_SOURCE_TYPE.HST_BOPI => source.body.bopi.diffDetail.Select(span => describe(span, pattern)),
            HANDBOOK_SOURCE_TYPE.HST_NORMAL => source.body.normal.name.Select(name => pattern.format(name.getText())),
            _ => [],
        };

    /// <summary>The pattern's first half is for the start of a span of difficulties, and its second half for the end.</summary>
    private static string describe(HandBookDiffDetail span, LangText pattern)
    {
        var text = pattern.getText() ?? "";
        // A lone difficulty uses only the first half of the pattern: of 13 characters, the first
        // 6, as the division rounds down. That half must therefore make sense with one name and
        // level. With two or more difficulties, the first two fill the whole pattern.
        return span.diffInfo switch
        {
            [var only] => text[..(text.Length / 2)].format(nameOf(only), levelOf(only)),
            [var from, var to, ..] => pattern.format(nameOf(from), levelOf(from), nameOf(to), levelOf(to)),
            _ => "",
        };

        static string nameOf(HandBookDiffInfo end) => DifficultyConfigInfoReader.getInstance().getDIfficultyName(end.difficulty);

        // Level 0 leaves the number out, so only the difficulty's name appears.
        static string levelOf(HandBookDiffInfo end) => end.level == 0 ? "" : $"{end.level}";
    }
}

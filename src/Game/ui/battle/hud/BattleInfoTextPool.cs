/*
 * Clones a fixed set of texts up front and lends them out, with no list of free ones: a text is
 * free when its node is inactive. describe turns a value into a short string, and show gives such
 * a string to the first free text. Because describe may return a span that the next formatting
 * overwrites, it has to be used before anything else is formatted.
 */
using brav.localization;
using brav.vrk.battle.logic.attribute.e;
using Engine;

namespace game.ui.uidata.battle;

/// <summary>The floating numbers. While all of them are in use, further ones are dropped.</summary>
internal sealed class BattleInfoTextPool(Node go, BattleUIdata battleUI)
{
    private const int MAX_BATTLEINFOTEXT_CNT = 25;

    private readonly BattleInfoText[] m_texts =
        [.. Enumerable.Range(0, MAX_BATTLEINFOTEXT_CNT).Select(_ => new BattleInfoText(go.Need("BattleInfoText").Clone(go)))];

    /// <summary>Formats a shortened number with its block or resist text. The result is valid until the next formatting.</summary>
    public static ReadOnlySpan<char> describe(int value, UIShowDamageLessType lessType)
    {
        var less = lessType switch
        {
            UIShowDamageLessType.Block => BattleInfoText.BLOCK_TEXT.getText(),
            UIShowDamageLessType.Resist => BattleInfoText.RESIST_TEXT.getText(),
            _ => null,
        };
        // Damage that was blocked or resisted completely shows the word alone, without a zero.
        if (less != null && value == 0)
            return less;

        var gap = less == null ? "" : " ";
        if (DmgDescInfoReader.getInstance().getItem((uint)LocalizationConfigure.region) is not { } units)
            return WidgetExtensions.formatted("0{0}{1}", gap, less ?? "");
        if (value < units.firstDmgInfo.value)
            return WidgetExtensions.formatted("{0}{1}{2}", value, gap, less ?? "");

        // One decimal, never rounded up.
        var unit = value < units.secondDmgInfo.value ? units.firstDmgInfo : units.secondDmgInfo;
        // Guards the division below, where a unit value under 10 would give a divisor of 0.
        if (unit.value / 10 == 0)
            return less;
        // With a unit value of 1000, 12345 is divided by 100 to give 123, which splits into 12 and
        // 3 and reads 12.3.
        var (whole, tenths) = Math.DivRem(value / (unit.value / 10), 10);
        return WidgetExtensions.formatted("{0}.{1}{2}{3}{4}", whole, tenths, unit.desc, gap, less ?? "");
    }

    public void show(BattleUnit unit, ReadOnlySpan<char> text, BattleInfoType type)
    {
        var position = unit.location.position.AsEngineVector3();
        if (unit.pgoControl is not { isShowBattleInfo: true } || !battleUI.calcUIPos(position, height: 1, out _))
            return;
        Array.Find(m_texts, static text => !text.isActive())?.show(position, type, text, unit == LocalPlayer.hero);

        // Renumbers the active texts from 0 in array order, so no two share a depth: slots 0, 2
        // and 5 get 0, 1 and 2.
        var depth = 0;
        foreach (var shown in m_texts)
            if (shown.isActive())
                shown.setDepth(depth++);
    }

    public void hideAll()
    {
        foreach (var text in m_texts)
            text.hide();
    }
}

/*
 * Opens each sample screen once per language and collects missing parts and unreadable texts into
 * one report. The region code is static, so it is saved when the test object is made and restored
 * on disposal.
 */
using brav.localization;
using brav.ui;
using Engine.Templates;
using game.ui.samples;
using static ProtoC;

/// <summary>Looks at a sample of every screen in every language.</summary>
public sealed class ScreenSampleTests : ScreenTest
{
    private readonly int region = LocalizationConfigure.regionCode;

    public static TheoryData<string> samples => [.. ScreenSample.names];

    public override void Dispose()
    {
        LocalizationConfigure.regionCode = region;
        base.Dispose();
    }

    [Theory]
    [MemberData(nameof(samples))]
    public void A_screen_has_all_its_parts_and_its_texts_can_be_read(string name)
    {
        var faults = new List<string>();
        // Counts through the enum's values from CN to KR, so each number between them is tried as
        // a language.
        for (var language = LANG_TYPE.CN; language <= LANG_TYPE.KR; language++)
        {
            ScreenSample.beginAnew();
            LocalizationConfigure.regionCode = (int)language;
            var missing = MissingParts.During(() =>
            {
                Assert.True(ScreenSample.open(name));
                // Sixty frames of 0.02 s give the screen 1.2 s to finish opening before it is
                // measured.
                step(60);
            });
            faults.AddRange(missing.Select(part => part.ToString()));

            var windows = UIRootManager.getInstance().getUIRoot().Node.Children.Select(node => node.Get<UIBaseData>()).OfType<UIBaseData>();
            // Faults carry the language, while missing parts do not, so Distinct folds a part
            // missing in all languages into one line.
            faults.AddRange(windows.Where(window => window.shown).SelectMany(ScreenLook.faults).Select(fault => $"{language}: {fault}"));
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
    }
}

/*
 * Samples of the guide hints on the bag and mokuai screens. Each class names the sample to start
 * from and the panel that holds the guide; FollowUpSample opens that sample, and GuideSample then
 * switches on the guide in finish.
 */
using Engine;
using game.ui.uidata.bag;

namespace game.ui.samples;

/// <summary>Shows the first hint of a panel's <c>@Guide</c>.</summary>
public abstract class GuideSample(string start, string panel) : FollowUpSample(start)
{
    /// <summary>
    /// No taps are passed to the base class, so the start sample alone must bring up the right
    /// panel. The screen is the node found under the first word of the start name.
    /// </summary>
    protected override void finish(Node screen)
    {
        var guide = screen.Need($"{panel}/Guide");
        guide.Active = true;
        // Steps are switched both ways, so a step left active in the scene doesn't show beside the
        // first.
        foreach (var (index, step) in guide.Need("Steps").Children.Index())
            step.Active = index == 0;
    }
}

/// <summary>
/// TABS is joined to the tab's name without a slash, so it has to bring any separator itself.
/// </summary>
[SampleOf(UIPaths.BAG + " guide attributes")]
public sealed class AttributeGuideSample() : GuideSample(UIPaths.BAG, BagUIData.TABS + "Attr");

/// <summary>
/// The start name includes the word after the path, because it must match the full name of another
/// sample. Only the part before the space is used to find the screen.
/// </summary>
[SampleOf(UIPaths.BAG + " guide skills")]
public sealed class SkillGuideSample() : GuideSample(UIPaths.BAG + " skills", BagUIData.TABS + "Skill");

/// <summary>
/// The panel is a path and may lead to a node deep inside the tab; the guide is looked up directly
/// beneath it.
/// </summary>
[SampleOf(UIPaths.BAG + " guide compass")]
public sealed class CompassGuideSample()
    : GuideSample(UIPaths.BAG + " compass", BagUIData.TABS + "TaoismCompass/TaoismCompass/Info/Circle");

[SampleOf(UIPaths.BAG + " guide altar")]
public sealed class SoulAltarGuideSample() : GuideSample(UIPaths.BAG + " altar", "SoulAltar");

[SampleOf(UIPaths.BAG + " guide warehouse")]
public sealed class WareHouseGuideSample() : GuideSample(UIPaths.BAG + " warehouse", "WareHouse/Bag_Bg");

[SampleOf(UIPaths.BAG + " guide intensify")]
public sealed class IntensifyGuideSample() : GuideSample(UIPaths.BAG + " intensify", "IntensifyEquip");

[SampleOf(UIPaths.BAG + " guide improve")]
public sealed class ImproveGuideSample() : GuideSample(UIPaths.BAG + " improve", "ImproveAttr");

[SampleOf(UIPaths.BAG + " guide inherit")]
public sealed class InheritGuideSample() : GuideSample(UIPaths.BAG + " inherit", "InheritEquip");

[SampleOf(UIPaths.BAG + " guide replace")]
public sealed class ReplaceGuideSample() : GuideSample(UIPaths.BAG + " replace", "ReplaceEquip");

[SampleOf(UIPaths.BAG + " guide purify")]
public sealed class PurifyGuideSample() : GuideSample(UIPaths.BAG + " purify", "PurifyEquip");

[SampleOf(UIPaths.BAG + " guide affix")]
public sealed class ReAffixGuideSample() : GuideSample(UIPaths.BAG + " affix", "ReIntensifyEquip");

/// <summary>
/// Starts from the plain sample of the screen, whereas the other mokuai guides need one that has
/// already opened their area.
/// </summary>
[SampleOf(UIPaths.MOKUAI + " guide extractor")]
public sealed class ExtractorGuideSample() : GuideSample(UIPaths.MOKUAI, "Extractor");

[SampleOf(UIPaths.MOKUAI + " guide board")]
public sealed class MopanGuideSample() : GuideSample(UIPaths.MOKUAI + " board", "MoPan_Area");

[SampleOf(UIPaths.MOKUAI + " guide upgrade")]
public sealed class ExtractorUpgradeGuideSample() : GuideSample(UIPaths.MOKUAI + " upgrade", "Jianshe_Area");

[SampleOf(UIPaths.MOKUAI + " guide bottle")]
public sealed class MagicBottleGuideSample() : GuideSample(UIPaths.MOKUAI + " bottle", "MopingLevelUp");

[SampleOf(UIPaths.MOKUAI + " guide level")]
public sealed class MokuaiLevelUpGuideSample() : GuideSample(UIPaths.MOKUAI + " level", "MokuaiLevelUp");

[SampleOf(UIPaths.MOKUAI + " guide unlock")]
public sealed class MokuaiUnlockGuideSample() : GuideSample(UIPaths.MOKUAI + " unlock", "MokuaiJiesuo");

[SampleOf(UIPaths.MOKUAI + " guide recast")]
public sealed class MokuaiRecastGuideSample() : GuideSample(UIPaths.MOKUAI + " recast", "MokuaiChongzhu");

/*
 * Opens the appearance screen on prepared data, with one sample for each tab. The shared base
 * bares the hero's head, gives the sample account two fashions and then opens the overlay, while a
 * derived class only picks the tab and the fashion to try on first. The account must be filled
 * before the overlay opens, because the screen reads ownership while it is being shown.
 */
using game.ui.samples;

namespace game.ui.uidata.fashion;

/// <summary>Shows the appearance screen for a player who owns one fashion for good and one for three days.</summary>
public abstract class FashionScreenSample(FASHION_TYPE type, uint triedOnID) : ScreenSample
{
    private const uint JESTER_HAT = 2, MOON_WHITE = 10;
    /// <summary>
    /// 259,200 seconds, added to the current time because a fashion stores the moment it ends, not
    /// how long it lasts.
    /// </summary>
    private const int THREE_DAYS = 3 * 24 * 60 * 60;

    protected override void open()
    {
        SamplePlayer.inCamp().hero.equip.setItem(EQUIP_SLOT_TYPE.EST_HEAD, null); // a helmet would hide the hair
        SamplePlayer.account.fashionControl.updateFashion(new() { id = JESTER_HAT, time = time.now() + THREE_DAYS });
        SamplePlayer.account.fashionControl.updateFashion(new() { id = MOON_WHITE, time = FashionData.FOREVER });
        UIModule.getInstance().openOverlay(UIPaths.FASHION, new FashionUIData.FashionUIDataParams(type, triedOnID));
    }
}

[SampleOf(UIPaths.FASHION)]
public sealed class FashionSample() : FashionScreenSample(FASHION_TYPE.FT_HEAD, triedOnID: 1);

/// <summary>
/// Tries on 10, one of the two fashions added above, so it opens on an owned entry.
/// </summary>
[SampleOf(UIPaths.FASHION + " colours")]
public sealed class FashionColorSample() : FashionScreenSample(FASHION_TYPE.FT_COLOR, triedOnID: 10);

[SampleOf(UIPaths.FASHION + " weapon")]
public sealed class FashionWeaponSample() : FashionScreenSample(FASHION_TYPE.FT_WEAPON, triedOnID: 6);

[SampleOf(UIPaths.FASHION + " pet")]
public sealed class FashionPetSample() : FashionScreenSample(FASHION_TYPE.FT_PET, triedOnID: 7);

[SampleOf(UIPaths.FASHION + " action")]
public sealed class FashionActionSample() : FashionScreenSample(FASHION_TYPE.FT_ACTION, triedOnID: 8);

[SampleOf(UIPaths.FASHION + " clothes")]
public sealed class FashionClothesSample() : FashionScreenSample(FASHION_TYPE.FT_CLOTH, triedOnID: 3);

[SampleOf(UIPaths.FASHION + " back")]
public sealed class FashionBackSample() : FashionScreenSample(FASHION_TYPE.FT_DORSUM, triedOnID: 4);

using Engine;

namespace game.ui.uidata.bag;

/// <summary>Stores all the hero's materials, one request at a time, behind a cover that blocks input.</summary>
internal sealed class QuickPut(Node cover)
{
    public void start()
    {
        cover.Active = true;
        LocalPlayer.hero?.asHero().bag.updateMaterialItem();
        continuePutIn();
    }

    public void stop()
    {
        cover.Active = false;
        LocalPlayer.hero?.asHero().bag.resetQuickPutItems();
    }

    /// <summary>Sends the next material once the last request is over, whether it moved anything or not.</summary>
    public void continuePutIn()
    {
        while (cover.Active && !isWaiting())
        {
            var hero = checkQuickPut() ? LocalPlayer.hero : null;
            var material = hero?.asHero().bag.continueGetPutItem();
            if (material == null)
                stop();
            else
                WareHouseBagUIDetail.store(hero!, material);
        }
    }

    private static bool checkQuickPut() => LocalPlayer.isInLobby && LocalPlayer.account != null && LocalPlayer.character != null;

    // Until the hero has caught up, its bags still hold what was moved last.
    private static bool isWaiting() =>
        checkQuickPut()
        && (AssetsCommandModule.getInstance().hasCommand() || LocalPlayer.hero?.itemVersion < LocalPlayer.character?.item.version);
}

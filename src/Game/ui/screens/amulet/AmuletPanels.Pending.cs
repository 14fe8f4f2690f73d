/*
 * Provides the amulet side of the bag: its tab, its detail and the panels for the lottery and the
 * amulet operations. Calls to them are accepted, but only a few have an effect: showImp switches
 * the bag to the amulet tab, and hide and close deactivate a panel's node. The four operation
 * panels at the end share AmuletOperationPanel and get their behavior from it.
 */
using System.Numerics;
using Engine;

namespace game.ui.uidata.bag;

[Pending]
public sealed class TabAmulet : UITabBase
{
    public Action? showLotteryPanel;
    public Action<Item?, Vector3>? onAmuletUpLevel;
    public Action<Item>? onClickFunction;

    public TabAmulet(Node go, BagUIData uiData) : base(go) { }

    /// <summary>The bag's tutorial has nothing to point at until then.</summary>
    public static bool isBuilt => false;

    public void setColliderEnable(bool enable) { }
    public void setIsNew(bool isNew) { }
    public void updateUI() { }
}

public sealed partial class BagUIData : UIBaseData
{
    [Pending]
    public sealed partial class AmuletBagUIDetail(BagUIData uiData) : IBagUIDetail
    {
        public Action<Item?>? autoPutAttrSlot;
        public Action<Item?>? autoUpLevelSlot;
        public Action<Item?>? autoChipUpOrderSlot;
        public DoubleClickType m_dcType;
        public int m_curPageIndex;

        /// <summary>
        /// Goes to the amulet tab whatever type is passed.
        /// </summary>
        public void showImp(byte type) => uiData.tapTab(Tab.Amulet);
        public void hideImp() { }
        public void updateUI() { }
        public void update() { }
        public void changeBag(AmuletType type) { }
        public void updateTotalData() { }
        public void updateData() { }
        public void setExpFragment(int exp, int fragments) { }
        public void playFenJieEffect() { }
        public void onFinishAmuletFenJie() { }
        public void playChipUpFastEffects() { }
    }
}

[Pending]
public sealed class AmuletLotteryPanel(Node go)
{
    public Action<bool>? closeAction;

    public void show() { }
    public void close() => go.Active = false;
    public void updateUI() { }
    public void onClaimAmulet() { }
}

[Pending]
public sealed class AmuletFuncPanel(Node go)
{
    public void show(Item item) { }
    public void hide() => go.Active = false;
}

[Pending]
public abstract class AmuletOperationPanel(Node go)
{
    public void setData(Item? item) { }
    public void show() { }
    public void hide() => go.Active = false;
    /// <summary>
    /// Goes through hide, so both ways of dismissing a panel end the same.
    /// </summary>
    public void close() => hide();
    public void updateUI() { }
    public void playEffects() { }
    /// <summary>
    /// Returns an enumerator that is already at its end, not null, so a caller can step through it
    /// and is done at once, whatever the seconds.
    /// </summary>
    public IEnumerator<Wait> startFinishEffectDuty(float seconds) => Enumerable.Empty<Wait>().GetEnumerator();
}

[Pending]
public sealed class AmuletReAttrPanel(Node go) : AmuletOperationPanel(go)
{
    public int srcAttr;
}

[Pending]
public sealed class AmuletReSlotPanel(Node go) : AmuletOperationPanel(go)
{
    /// <summary>
    /// An overload, not an override: a call without a slot index still runs the base method.
    /// </summary>
    public void playEffects(int slotIndex) { }
}

[Pending]
public sealed class AmuletUpLevelPanel(Node go) : AmuletOperationPanel(go);

[Pending]
public sealed class ChipUpOrderPanel(Node go) : AmuletOperationPanel(go);

namespace game.ui.uidata.bag;

[Pending]
public static class BagStringTable
{
    public static readonly LangText BagUIData_NotEquip = StringTable.getText("这不是装备");
    public static readonly LangText BagUIData_NoBind = StringTable.getText("这装备未绑定");
    public static readonly LangText BagUIData_Curse = StringTable.getText("这装备未净化");
    public static readonly LangText BagUIData_EquipLocked = StringTable.getText("装备已锁定");
    public static readonly LangText BagUIData_CanNotDiscardHighQuality = StringTable.getText("暗金及以上品质无法丢弃");
    public static readonly LangText BagUIData_CanNotDiscardFashionItem = StringTable.getText("时装道具无法丢弃");
    public static readonly LangText BagUIData_CanNotDiscardItem = StringTable.getText("该道具无法丢弃");
    public static readonly LangText BagUIData_CanNotDiscardMagicBottle = StringTable.getText("魔瓶无法丢弃");
    public static readonly LangText BagUIData_CanNotSellGift = StringTable.getText("礼包无法出售");
    public static readonly LangText BagUIData_CanNotSellItem = StringTable.getText("该道具无法出售");
    public static readonly LangText BagUIData_CanNotSellMagicBottle = StringTable.getText("魔瓶无法出售");
    public static readonly LangText BagUIUtils_HuntKnifeMax = StringTable.getText("猎人小刀已达持有上限");
}

public static partial class BagCommand
{
    [Pending]
    public static void sendRefreshShopCommand(uint shopID) { }
}

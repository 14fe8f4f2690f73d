/*
 * Holds the texts of the appearance screen as LangText values, which static initialisers look up
 * and getText() turns into strings when they are displayed. The nested class finds the name of a
 * fashion type by its position.
 */
namespace game.ui.uidata.fashion;

/// <summary>The texts of the appearance screen.</summary>
public static class FashionStringTable
{
    public static readonly LangText FashionHasReset = StringTable.getText("时装已还原");
    public static readonly LangText NotHaveFashionNoSave = StringTable.getText("未拥有的时装将无法保存");
    public static readonly LangText BuyFashionSuccess = StringTable.getText("购买时装成功");
    public static readonly LangText BuyFashionFail = StringTable.getText("购买时装失败");
    public static readonly LangText SaveFashionSuccess = StringTable.getText("保存时装成功");
    public static readonly LangText SaveFashionFail = StringTable.getText("保存时装失败");
    public static readonly LangText Permanent = StringTable.getText("永久");
    /// <summary>
    /// A prefix: the colour panel puts the time left directly after it.
    /// </summary>
    public static readonly LangText TimeLimit = StringTable.getText("限时：");
    public static readonly LangText CurrentWeaponTypesCannotWearThisFashion = StringTable.getText("当前武器类型无法穿戴该时装");

    public static class FashionType
    {
        /// <summary>Indexed by <see cref="FASHION_TYPE"/>.</summary>
        private static readonly LangText[] names =
        [
            StringTable.getText("颜色"), StringTable.getText("头饰"), StringTable.getText("服饰"), StringTable.getText("背部"),
            StringTable.getText("武器"), StringTable.getText("宠物"), StringTable.getText("动作"),
        ];

        /// <summary>
        /// The cast makes the enum value the index, so the names must stay in enum order. A value
        /// outside 0 to 6 throws.
        /// </summary>
        public static string? getName(FASHION_TYPE type) => names[(int)type].getText();
    }
}

/*
 * Holds the compass texts, each fetched once through StringTable when the class is initialised.
 */
namespace game.ui.uidata.taoismCompass;

public static class TaoismStringTable
{
    public static readonly LangText AltarHasDisappear = StringTable.getText("祭坛已经消失");
    public static readonly LangText RevertCount = StringTable.getText("剩余回退次数：");
    public static readonly LangText NoAbility = StringTable.getText("暂无能力");
}

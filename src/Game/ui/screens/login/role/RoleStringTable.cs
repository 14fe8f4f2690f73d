namespace game.ui.uidata;

/// <summary>The texts of the screens that choose and create characters.</summary>
public static class RoleStringTable
{
    /// <summary>The prefix of the user's id.</summary>
    public const string AccountDest = "ID：";

    public static readonly LangText NameCannotEmpty = StringTable.getText("昵称不能为空");
    public static readonly LangText CreatedRoleSucceed = StringTable.getText("创建角色成功");
    public static readonly LangText CreatedRoleFail = StringTable.getText("创建角色失败");
    public static readonly LangText RepeatName = StringTable.getText("：重复昵称");
    public static readonly LangText MaxFloor = StringTable.getText("最高挑战 {0} {1} 层");
}

public static class SwapNameStringTable
{
    public static readonly LangText CheckTip = StringTable.getText("昵称将改为：");
    public static readonly LangText CardLess = StringTable.getText("缺少改名卡,改名失败");
    public static readonly LangText OtherSameName = StringTable.getText("该名称已存在");
    public static readonly LangText SameName = StringTable.getText("不能和当前名称一样");
    public static readonly LangText ChangeSuccess = StringTable.getText("修改成功！");
}

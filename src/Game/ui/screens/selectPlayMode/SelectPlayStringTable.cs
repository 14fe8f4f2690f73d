namespace Assets.Scripts.game.ui.uidata.selectPlayMode;

public static class SelectPlayStringTable
{
    public static readonly LangText BeginAdventure = StringTable.getText("开始冒险");
    public static readonly LangText CreateTeam = StringTable.getText("创建队伍");
    public static readonly LangText HuntKnifeResidueNumber = StringTable.getText("猎人小刀剩余次数：");
    public static readonly LangText EveryDayIncrease = StringTable.getText("（每天5:00增加+{0}）");

    /// <summary>The caption of a start button.</summary>
    public static LangText startText(PlayMode mode) => mode == PlayMode.Team ? CreateTeam : BeginAdventure;
}

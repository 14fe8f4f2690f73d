/*
 * Rejoins a held battle at once or, if a crash report is waiting, only after the player agrees in
 * a dialog. Both ways meet in onOK, which sets the server address before it queues the character
 * selection and enters the battle. A refusal leads to the character screen.
 */
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.perform.command;
using game.scenes;

namespace brav.vrk.battle.logic.command;

/// <summary>Returns into the battle that the server still holds for the player. After a crash it asks first.</summary>
public sealed class LoadAutoSaveCommand(string battleID, string address, int characterIndex) : Command
{
    public override void start()
    {
        if (ReportCommitter.getInstance().hasReport())
        {
            BattleModule.getInstance().goHomeReason = "crashlogin";
            CommandModule.getInstance().insertCommand(new ConfirmCommand(StringTable.getText("战场曾经崩溃,尝试重新连接?")!, onDecide));
        }
        else
        {
            onOK();
        }
        // Reached before the player has answered: the dialog is a command of its own, and onDecide
        // queues whatever follows.
        finish(true);
    }

    private void onDecide(bool result)
    {
        if (result)
            onOK();
        else
            CommandModule.getInstance().addCommand(new AsyncLoadSceneCommand(SelectCharScene.PATH));
    }

    private void onOK()
    {
        BattleTransition.showLoading();
        ConnectCommand.moveTo(ServerAddress.parse(address));
        CommandModule.getInstance().addCommand(new SelectCharacterCommand((ulong)characterIndex));
        BattleModule.getInstance().enterBattle("", battleID, BattleReason.AUTO_SAVE);
    }
}

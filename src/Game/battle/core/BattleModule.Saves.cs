using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.command;
using Engine;

namespace brav.vrk.battle.logic.core;

// A received save comes from another player's client, so nothing in it can be trusted. Any exception while it is read, while
// it starts or in its first frames counts as a failed entry instead of a crash.
public sealed partial class BattleModule
{
    /// <summary>About ten seconds, in which every unit, skill and action of the save has had its turns.</summary>
    private const long PROBATION_FRAMES = 150;

    /// <summary>Returns null if the save is damaged.</summary>
    public static Battle? readSave(Message save)
    {
        try
        {
            return save.read<Battle>();
        }
        catch (Exception failure)
        {
            debuger.error("unreadable battle save: {0}", failure.ToString());
            return null;
        }
    }

    /// <summary>Starts the current battle, which was read from a save.</summary>
    /// <returns>False if the save is damaged; the player is then on the way to another one, or home.</returns>
    public bool startSavedBattle()
    {
        Battle battle = m_battle!;
        try
        {
            debuger.assert(battle.start() == 0, "a control of the battle didn't start");
        }
        catch (Exception failure)
        {
            abandon(battle, failure.ToString());
            return false;
        }
        battle.probationEnd = battle.frame.currentFrame + PROBATION_FRAMES;
        return true;
    }

    /// <summary>Opens the current battle. After a patch with faulty content, this client may be unable to build the floor.</summary>
    /// <returns>False if it is; the player is then on the way home, or to the sign-in if this is the camp.</returns>
    public bool openBattle()
    {
        Battle battle = m_battle!;
        try
        {
            battle.open();
            return true;
        }
        catch (Exception failure)
        {
            discard(battle, failure.ToString());
            if (battle.floor.isLobby())
                GameCore.returnToLauncher(CommonStringTable.UnKnownBattleError);
            else
                giveUp();
            return false;
        }
    }

    /// <summary>
    /// Enters the battle again, because the server then sends its own record instead of another player's save. If that
    /// doesn't help either, the player goes home.
    /// </summary>
    public void replaceDamagedSave(string battleID, bool isSecondTry)
    {
        if (isSecondTry)
            giveUp();
        else
            enterBattle("", battleID, BattleReason.DAMAGED_SAVE);
    }

    /// <summary>
    /// A screen that shows a received battle can fail on the save too. Leaves the battle at the end of the frame in that case;
    /// returns false if no save is to blame.
    /// </summary>
    public bool blameSave(string failure)
    {
        if (m_battle is not { } battle || !isOnProbation(battle))
            return false;
        World.RunAtFrameEnd(() =>
        {
            if (m_battle == battle)
                abandon(battle, failure);
        });
        return true;
    }

    private static bool isOnProbation(Battle battle) => battle.frame.currentFrame < battle.probationEnd;

    private void performGuarded(Battle battle, int deltaTime)
    {
        bool canBlameSave = isOnProbation(battle);
        try
        {
            perform(battle, deltaTime);
        }
        catch (Exception failure) when (canBlameSave)
        {
            abandon(battle, failure.ToString());
        }
    }

    private void abandon(Battle battle, string failure)
    {
        discard(battle, failure);
        replaceDamagedSave(battle.id, battle.isSecondTry);
    }

    private void discard(Battle battle, string failure)
    {
        debuger.error("damaged battle: {0}", failure);
        battle.isDamaged = true;
        BattleSessionModule.getInstance().getSession().setBattle(null);
        reset();
        BattleTransition.showLoading();
    }

    /// <summary>Sends the player home, which costs the unbound items.</summary>
    private void giveUp()
    {
        ToastModule.getInstance().show(CommonStringTable.UnKnownBattleError, ToastLocation.Mid, ToastLength.Long);
        createBattle(new CreateHomeBattleCommand(BattleReason.GO_HOME));
    }
}

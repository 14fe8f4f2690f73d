/*
 * Brings a battle to life from its build parameters, either given directly or read back from an
 * init file. The file route collects the parameters and the corpse data from a stream of records,
 * sets the frame mode that the caller wants, and then goes through the same setup as a new battle.
 * That setup stores the parameters, starts the controls, sets the frame mode and adds the creator
 * last.
 */
using NetLog = brav.vrk.battle.logic.record.NetLog;

public static partial class ProtoC
{
    public partial class Battle
    {
        private const string UNREADABLE_INIT_FILE = "the init file of the battle has an unreadable record";
        private const string INIT_FILE_WITHOUT_PARAM = "the init file of the battle has no build parameters";

        /// <summary>Sets up a new battle: creates and starts its controls, and adds its creator as a player.</summary>
        public void initByBuildParam(BattleBuildParam param)
        {
            if ((BATTLEFIELD_TYPE)param.type == BATTLEFIELD_TYPE.BFT_ADVENTURE)
                GameDataCenter.getInstance().mode = (PlayMode)param.body.adventure.mode;

            // Set before start, so that code running during the start can already read the
            // parameters; getDir, for one, takes the mode and floor of the log directory's name
            // from them.
            battleBuildParam = param;
            start();
            frame.setDefaultMode(param.frameMode);
            frame.reset(param.frameMode);
            debuger.assert(aiWorkingFlag);
            // Overrides the defaults that the constructor took from BattleModule, so a validating
            // battle writes no log and records no state.
            if (param.frameMode == FrameSynchr.FRAME_MODE.FM_VALIDATE)
                writeLogFlag = recordFlag = false;

            playerControl.addPlayer(new BattlePlayer
            {
                characterId = (uint)param.createrData.playerID,
                roleId = param.createrData.characterIndex,
            });
        }

        /// <summary>Sets up a recorded battle again.</summary>
        public void initByInitFile(StreamMessage file, FrameSynchr.FRAME_MODE mode)
        {
            BattleBuildParam? param = null;
            var record = new NetLog();
            while (file.getRemainingRData() > 0)
            {
                debuger.assert(record.init(file), UNREADABLE_INIT_FILE);
                switch (record.getMessageID())
                {
                    case BC_BATTLEBUILDPARAM_NTF:
                        P_BC_BattleBuildParam_Ntf? created = null;
                        record.toMessage().unpack(ref created);
                        param = created.buildParam;
                        // The recorded mode is replaced, so the same file can be run in whichever
                        // mode the caller asks for.
                        param.frameMode = mode;
                        break;
                    case BC_CORPSEDATA_NTF:
                        P_BC_CorpseData_Ntf? piece = null;
                        record.toMessage().unpack(ref piece);
                        // Corpse data is appended to the parameters, so the build record has to
                        // come before it in the file.
                        debuger.assert(param != null, INIT_FILE_WITHOUT_PARAM);
                        param.corpse += piece.corpse;
                        break;
                }
            }

            debuger.assert(param != null, INIT_FILE_WITHOUT_PARAM);
            GameDataCenter.getInstance().currentFloorLevel = (int)param.floor;
            initByBuildParam(param);
        }
    }
}

using brav.audio;
using brav.vrk.battle.logic.floor;

public static partial class ProtoC
{
    /// <summary>The numbered phase that the battle is in, such as a stage of a boss fight. Starts each phase's music.</summary>
    [Record]
    [RegisterControl(typeof(Battle), Routine = true)]
    public partial class BattlePhaseControl : BattleControlBase
    {
        public byte phase; // 0 for none

        /// <summary>The phase whose music has been started.</summary>
        [NotOnWire] private int m_runningPhase;

        [NotOnWire] private PhasePerformInfo? m_phasePerformInfo;

        public override void routine(int deltaTime)
        {
            if (phase == 0 || phase == m_runningPhase || getPhasePerformInfo() is not { } info)
                return;

            if (phase <= info.phasePerform.Count)
                startMusic(info.phasePerform[phase - 1].bgm);
            else
                debuger.error("phase perform info {0} has no phase {1}", info.id, phase);
            m_runningPhase = phase;
        }

        /// <summary>Returns null if the floor has no music for its phases.</summary>
        public PhasePerformInfo? getPhasePerformInfo()
        {
            uint id = getOwner().floor.getFloorInfo()!.phasePerformID;
            if (id == 0)
                return null;
            m_phasePerformInfo ??= PhasePerformInfoReader.getInstance().getItem(id);
            debuger.assert(m_phasePerformInfo != null, $"phase perform info not existed id : {id}");
            return m_phasePerformInfo;
        }

        private void startMusic(string bgm)
        {
            getOwner().addLog("change battle phase from {0} to {1} bgm {2}", m_runningPhase, phase, bgm);
            if (!string.IsNullOrEmpty(bgm))
                BgmModule.getInstance().play(bgm);
        }
    }
}

using System.Diagnostics.CodeAnalysis;
using brav.vrk.congratulation.etc;
using game.ui.uidata.bag;

public static partial class ProtoC
{
    /// <summary>Congratulates the local player once for each configured condition that comes true during the battle.</summary>
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class CongratulationControl : UnitControlBase
    {
        private const int CHECK_INTERVAL = 8; // frames

        /// <summary>Collected in the hero's first frame, because a hero gets its player and its data only after it has opened.</summary>
        private List<CongratulationInfo>? m_infoList;

        /// <summary>Heroes are reused across battles, so replays and validations are left out frame by frame instead.</summary>
        public override bool isEnabled() => getOwner().isHero();

        public override void close() => m_infoList = null;

        [SuppressMessage("Determinism", "DET001", Justification = "The position is that of a tip on the local screen.")]
        public override void routine(int deltaTime)
        {
            BattleUnit hero = getOwner();
            if (hero.getBattle().floor.isLobby() || !hero.shouldSaveDB())
                return;
            m_infoList ??= findWaitingRows();
            if (hero.getBattle().frame.currentFrame % CHECK_INTERVAL != 0)
                return;
            if (m_infoList.findFirst(this, static (row, control) => control.isMet(row)) is not { } reached)
                return;
            m_infoList.Remove(reached);
            BagUIUtils.showTip(Tip.Congratulation, reached.text.getText(), default, hero, tipDesc: "");
        }

        private List<CongratulationInfo> findWaitingRows() =>
            [.. CongratulationInfoReader.getInstance().getAllItem().Values.Where(row => !isMet(row))];

        private bool isMet(CongratulationInfo row) => getOwner().conditionControl.checkCondition(row.condition);
    }
}

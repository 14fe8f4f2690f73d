using brav.vrk.mpraid.e;

public static partial class ProtoC
{
    [Record]
    [RegisterControl(typeof(Battle))]
    public partial class MPlayerRaidControl : BattleControlBase
    {
        public byte selectedLevel;

        public void selectLevel(byte level)
        {
            selectedLevel = level;
            EventModule.raise<MPRaidLevelChangedEvent>();
        }
    }
}

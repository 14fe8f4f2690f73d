namespace brav.vrk.rank;

[Pending]
public sealed class GetFloorRankCommand : Command
{
    public sealed class FinishLoadFloorRankEvent : EventBase
    {
        public List<FloorRankData> datas;
    }
}

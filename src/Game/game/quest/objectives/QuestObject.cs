using brav.vrk.quest;
using brav.vrk.quest.etc;

public static partial class ProtoC
{
    public partial class QuestObject
    {
        public const int NO_DEADLINE = -1;

        public QUEST_TYPE type;
        public uint ownerID;

        /// <summary>The second from which the objective no longer counts as finished.</summary>
        public int deadline = NO_DEADLINE;

        /// <summary>Whether the client counts this objective and reports it to the server.</summary>
        public bool trustClinet() => QuestObjectTypeReader.getInstance().trustClient(data.type);

        /// <summary>Starts counting game events.</summary>
        public void enable(QUEST_TYPE type, uint ownerID)
        {
            (this.type, this.ownerID) = (type, ownerID);
            QuestEventModule.getInstance().register(this);
        }

        public void disable() => QuestEventModule.getInstance().unRegister(this);

        public bool isFinish() => finished == 1 && !isExpired();

        public bool isExpired() => deadline != NO_DEADLINE && brav.time.now() >= deadline;

        public uint getGoal() => param.count;

        public uint getProgress() => data.count;

        public void resetData(QuestObjectData source) => CloneHelper.Copy(data ??= new(), source);

        /// <summary>Copies the fields that travel on the wire; the owner and the deadline stay.</summary>
        public void copyData(QuestObject other) => CloneHelper.Copy(this, other);

        public string toString(string? desc) => string.IsNullOrEmpty(desc) ? ToString() : describeProgress(desc);

        public override string ToString() => $"{describeProgress(((QuestObjectType)data.type).ToString())}   owner:{type}:{ownerID}";

        internal static string describeState(bool isFinished) => isFinished ? "已完成" : "未完成";

        private string describeProgress(string name) => $"{name}:{getProgress()}/{getGoal()} {describeState(isFinish())}";
    }
}

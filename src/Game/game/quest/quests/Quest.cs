/*
 * Gives the quest record its behaviour: its sort order, its table row and the life of its
 * objectives. init works out the deadline, copies it to the objectives and registers them under
 * the quest's id. deinit has to run before a quest is dropped or initialised again, as its
 * objectives would otherwise go on listening. Whether a quest is finished is asked of the
 * objectives each time and not stored here.
 */
using System.Text;
using brav.vrk.quest;
using brav.vrk.quest.etc;

public static partial class ProtoC
{
    public partial class Quest
    {
        /// <summary>The second at which the objectives expire.</summary>
        public int deadline = QuestObject.NO_DEADLINE;

        /// <summary>
        /// Filled by the first getInfo that finds a row. A missing row stays null and is looked up
        /// again on the next call.
        /// </summary>
        private QuestInfo? m_info;

        /// <summary>Orders claimable quests first, then open ones, then those whose reward is taken.</summary>
        public static int compare(Quest lhs, Quest rhs)
        {
            int order = sortByIsTakeReward(lhs, rhs);
            if (order == 0)
                order = sortByIsFinished(lhs, rhs);
            return order != 0 ? order : lhs.id.CompareTo(rhs.id);
        }

        /// <summary>
        /// The bytes are subtracted as ints, so 0 against 1 gives -1 and the unclaimed quest comes
        /// first.
        /// </summary>
        public static int sortByIsTakeReward(Quest lhs, Quest rhs) => Math.Sign(lhs.isTakeReward - rhs.isTakeReward);

        /// <summary>
        /// The operands are swapped because false sorts before true: a finished lhs against an open
        /// rhs gives false.CompareTo(true), which is -1, and lhs comes first.
        /// </summary>
        public static int sortByIsFinished(Quest lhs, Quest rhs) => rhs.isFinish().CompareTo(lhs.isFinish());

        public QuestInfo? getInfo() => m_info ??= QuestReader.getInstance().getItem(id);

        public bool isOfType(QuestType type) => getInfo()?.type == (byte)type;

        public bool isFinish() => objects.areFinished();

        public bool isClaimable() => isTakeReward == 0 && isFinish();

        /// <summary>Sets the deadline and starts counting.</summary>
        public void init()
        {
            // Just after midnight, the server may already have assigned the quest on a day that this clock hasn't reached.
            int today = brav.time.beginOfDay(Math.Max(brav.time.now(), time));
            // A quest without a table row has a null type and falls through to no deadline.
            deadline = (QuestType?)getInfo()?.type switch
            {
                QuestType.QT_DAILY => today + brav.time.SECS_PER_DAY,
                QuestType.QT_WEEKLY => today + brav.time.SECS_PER_WEEK,
                _ => QuestObject.NO_DEADLINE,
            };
            // The objectives need their deadline before enableAll, which starts them counting.
            foreach (QuestObject objective in objects)
                objective.deadline = deadline;
            objects.enableAll(QUEST_TYPE.QT_QUEST, id);
        }

        public void deinit() => objects.disableAll();

        public QuestObject? findQuestObject(byte index) => objects.findByIndex(index);

        public override string ToString()
        {
            string reward = isTakeReward == 0 ? "未领奖" : "已领奖";
            string date = brav.time.toString(time, "yyyy-MM-dd  HH:mm:ss");
            var text = new StringBuilder($"\tquest:{id} {QuestObject.describeState(isFinish())} {reward} time:{date} object:{objects.Count}\n");
            // Objectives and table entries are paired by position; if the table has fewer entries,
            // the description is null.
            foreach (var (index, objective) in objects.Index())
                text.Append($"\t\t {objective.toString(getInfo()?.objects.ElementAtOrDefault(index)?.desc)}\n");
            return text.ToString();
        }
    }
}

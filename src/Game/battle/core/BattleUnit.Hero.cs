public static partial class ProtoC
{
    public partial class BattleUnit
    {
        public partial class BODY
        {
            public partial class Hero
            {
                /// <summary>The hero as it came into the battle: what it gains is the difference to that.</summary>
                public Action.BODY.PutUnit putInfo = new();

                /// <summary>The debug commands that the player has used in this battle.</summary>
                public string useDebugCommand = "";

                /// <summary>Why the hero leaves the battle; empty until it does.</summary>
                public string leaveReason = "";

                /// <summary>Clears what isn't part of the record, for a unit that is used again.</summary>
                public void forgetLastBattle() => (putInfo, useDebugCommand, leaveReason) = (new(), "", "");

                public void setPutInfo(Action.BODY.PutUnit info)
                {
                    ProtoTypeCopy(info, putInfo);

                    // No gain is measured against the carried state, and reading it back from a save would make controls.
                    putInfo.data.clear();
                    useDebugCommand = "";
                }
            }
        }
    }
}

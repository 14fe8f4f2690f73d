public static partial class ProtoC
{
    public partial class BattleUnit
    {
        public partial class BODY
        {
            public partial class Hero
            {
                /// <summary>The hero as it joined the battle. Its gains are the difference to this.</summary>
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

                    // The gains don't use the carried state, and reading it from a save would create controls.
                    putInfo.data.clear();
                    useDebugCommand = "";
                }
            }
        }
    }
}

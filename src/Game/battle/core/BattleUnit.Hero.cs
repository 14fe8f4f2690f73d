public static partial class ProtoC
{
    public partial class BattleUnit
    {
        public partial class BODY
        {
            public partial class Hero
            {
                private const int MAX_NOTED_COMMANDS = 4_000; // in characters

                /// <summary>The hero as it joined the battle. Its gains are the difference to this.</summary>
                public Action.BODY.PutUnit putInfo = new();

                /// <summary>The debug commands that the player has used in this battle.</summary>
                public string useDebugCommand = "";

                /// <summary>Why the hero leaves the battle; empty until it does.</summary>
                public string leaveReason = "";

                /// <summary>Clears the former hero of a unit that is used again. Its controls have cleared themselves.</summary>
                public void forgetLastBattle()
                {
                    (putInfo, useDebugCommand, leaveReason) = (new(), "", "");
                    charDetailData = new();
                    shadowReviveCount = reviveCount = 0;
                    characterMaxLevel = maxDifficult = guildBattleFrame = 0;
                }

                /// <summary>Notes a developer's command, unless a script has filled the report of the gains with them.</summary>
                public void noteDebugCommand(string command)
                {
                    if (useDebugCommand.Length + command.Length <= MAX_NOTED_COMMANDS)
                        useDebugCommand += command;
                }

                /// <summary>
                /// Notes what only a modified client does. Each text counts once, or its player could make the report of the gains,
                /// which every client writes, too long for a message.
                /// </summary>
                public void noteViolation(string text)
                {
                    if (!useDebugCommand.Contains(text, StringComparison.Ordinal))
                        useDebugCommand += text;
                }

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

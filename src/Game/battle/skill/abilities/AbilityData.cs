public static partial class ProtoC
{
    public partial class Ability
    {
        /// <summary>Accumulates the modifiers of several abilities.</summary>
        public sealed class AbilityData
        {
            public int number;
            public int percent;
            public int force;
            public bool isForce;
            public int mulMulValue = ONE; // in 1/10000

            private const int ONE = 10000;

            public void reset()
            {
                number = 0;
                percent = 0;
                force = 0;
                isForce = false;
                mulMulValue = ONE;
            }

            public void add(ABILITY_CHANGE_TYPE operateType, int value)
            {
                switch (operateType)
                {
                    case ABILITY_CHANGE_TYPE.ACT_ADD:
                        number += value;
                        break;
                    case ABILITY_CHANGE_TYPE.ACT_MUL:
                        percent += value;
                        break;
                    case ABILITY_CHANGE_TYPE.ACT_SET:
                        force = value;
                        isForce = true;
                        break;
                    case ABILITY_CHANGE_TYPE.ACT_MULMUL:
                        mulMulValue = mulMulValue * (value + 100) / 100;
                        break;
                }
            }

            /// <summary>Applies the modifiers to a value. The percentage is at least -100.</summary>
            public int getValue(int defaultValue)
            {
                if (isForce)
                    return force;

                percent = Math.Max(percent, -100);
                long changed = (percent + 100L) * defaultValue / 100;
                return number + (int)(changed * mulMulValue / ONE);
            }
        }
    }
}

public static partial class ProtoC
{
    public partial class Ability
    {
        /// <summary>Gathers what abilities make of a value.</summary>
        public sealed class AbilityData
        {
            /// <summary>
            /// number, percent and force start from 0, where they contribute nothing.
            /// </summary>
            public int number;
            public int percent;
            public int force;
            public bool isForce;
            /// <summary>
            /// A factor, so its neutral value is 10000 rather than 0; 12000 stands for 1.2.
            /// </summary>
            public int mulMulValue = ONE; // in 1/10000

            private const int ONE = 10000;

            /// <summary>
            /// Has to run before an instance is reused, or earlier contributions stay in it.
            /// </summary>
            public void reset()
            {
                number = 0;
                percent = 0;
                force = 0;
                isForce = false;
                mulMulValue = ONE;
            }
        }
    }
}

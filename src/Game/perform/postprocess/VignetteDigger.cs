using System.Numerics;
using Engine;

namespace brav.vrk.battle.perform.postprocess;

/// <summary>Cuts a round hole of light into the vignette around its node.</summary>
public sealed partial class VignetteDigger : Component, IFrameStep
{
    /// <summary>All holes, including those that are still fading out.</summary>
    public static readonly List<Data> DataList = [];

    [Stored] public float cfg_intensity = 1;

    /// <summary>Measured against <see cref="VignetteModifier.refPixelWidth"/>.</summary>
    [Stored] public float cfg_radius = 250;

    [Stored] public float cfg_fadeIn = 0.5f;
    [Stored] public float cfg_fadeOut = 0.5f;

    private Data? m_data;

    public static void removeData(Data data)
    {
        // A digger that outlives its hole must not keep a record that is back in the pool.
        data.owner?.m_data = null;
        data.owner = null;
        DataList.Remove(data);
        ClassObjectPool<Data>.getInstance().release(data);
    }

    public void updateRadius(float radius) => m_data?.radius = radius;

    public void OnFrame()
    {
        if (m_data == null)
        {
            m_data = ClassObjectPool<Data>.getInstance().get();
            m_data.load(this);
            DataList.Add(m_data);
        }
        m_data.worldPosition = Node.WorldPosition;
    }

    protected override void OnDisabled()
    {
        m_data?.stop();
        m_data = null;
    }

    /// <summary>One hole. It outlives its digger by the time that it takes to fade out.</summary>
    public sealed class Data
    {
        public float radius;
        public Vector3 worldPosition;

        /// <summary>Null once the hole is fading out.</summary>
        internal VignetteDigger? owner;

        private float fadeInTime;
        private float fadeOutTime;
        private float intensity;
        private double timeStamp;

        /// <summary>Returns true when the hole has faded out and can be removed.</summary>
        public bool isPending() => owner == null && getProgress(fadeOutTime) == 1;

        public float getIntensity() => intensity * (owner != null ? getProgress(fadeInTime) : 1 - getProgress(fadeOutTime));

        internal void load(VignetteDigger digger)
        {
            owner = digger;
            (fadeInTime, intensity, fadeOutTime, radius) = (digger.cfg_fadeIn, digger.cfg_intensity, digger.cfg_fadeOut, digger.cfg_radius);
            timeStamp = World.Now;
        }

        internal void stop()
        {
            owner = null;
            timeStamp = World.Now;
        }

        private float getProgress(float seconds) => seconds == 0 ? 1 : Math.Clamp((float)(World.Now - timeStamp) / seconds, 0, 1);
    }
}

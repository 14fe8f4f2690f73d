public static partial class ProtoC
{
    // Each layer keeps its requests sorted by priority and shows the last one.
    public partial class AnimationControl
    {
        /// <summary>The battle time in milliseconds.</summary>
        public int getTime() => getOwner().getBattle().getTime();

        /// <param name="length">In milliseconds; below 1 the request never ends.</param>
        public int getStopTimeStamp(int length) => length < 1 ? AnimationPlayParam.ENDLESS : getTime() + length;

        /// <summary>Replaces all requests with the unit's default animation.</summary>
        public void initAnimationParam()
        {
            AnimationPlayParam param = (UNIT_TYPE)getOwner().type switch
            {
                UNIT_TYPE.HT_CORPSE => AnimationPlayParam.Dead02,
                UNIT_TYPE.HT_ZONGZI => AnimationPlayParam.Dead,
                _ => AnimationPlayParam.Idle,
            };
            for (var layer = 0; layer < LAYER_COUNT; layer++)
            {
                getRequests(layer).Clear();
                addAnimation(layer, param);
            }
        }

        /// <summary>Adds a request to both layers.</summary>
        /// <param name="length">In milliseconds; below 1 the request never ends.</param>
        public void addAnimation(string stateName, int priority, VInt speed, int length, byte type)
        {
            var param = new AnimationPlayParam(priority, stateName, speed, getStopTimeStamp(length), type);
            for (var layer = 0; layer < LAYER_COUNT; layer++)
                addAnimation(layer, param);
        }

        /// <summary>Adds a request above those of the same priority, and drops the special ones that it would cover.</summary>
        public void addAnimation(int layer, AnimationPlayParam param)
        {
            List<AnimationPlayParam> requests = getRequests(layer);
            removeSpecial(requests, param.priority);
            int place = requests.Count;
            while (place > 0 && requests[place - 1].priority > param.priority)
                place--;
            requests.Insert(place, param);
            if (place == requests.Count - 1)
                animationChange(layer);
        }

        public void removeAnimation(int layer, AnimationPlayParam param)
        {
            List<AnimationPlayParam> requests = getRequests(layer);
            int place = requests.LastIndexOf(param);
            if (place < 0)
                return;
            requests.RemoveAt(place);
            if (place == requests.Count)
                animationChange(layer);
        }

        public void forceRemoveAnimation(int layer, AnimationPlayParam param) => removeAnimation(layer, param);

        public void clearSpecialAnimation()
        {
            for (var layer = 0; layer < LAYER_COUNT; layer++)
            {
                removeSpecial(getRequests(layer), int.MaxValue);
                animationChange(layer);
            }
        }

        /// <summary>Drops the requests whose time is up.</summary>
        private void updateAnimationParams()
        {
            int now = getTime();
            for (var layer = 0; layer < LAYER_COUNT; layer++)
            {
                List<AnimationPlayParam> requests = getRequests(layer);
                bool hasShownEnded = requests.Count > 0 && requests[^1].hasEnded(now);
                for (int i = requests.Count - 1; i >= 0; i--)
                    if (requests[i].hasEnded(now))
                        requests.RemoveAt(i);
                if (hasShownEnded)
                    animationChange(layer);
            }
        }

        /// <summary>Starts the top request of a layer. An empty layer keeps showing its last state.</summary>
        private void animationChange(int layer)
        {
            if (getRequests(layer) is not [.., var top])
                return;
            currentInfo.layerStates[layer] = top.stateName;
            currentInfo.layerStartTime[layer] = getTime();
            currentInfo.speed = top.speed;
        }

        private static void removeSpecial(List<AnimationPlayParam> requests, int maxPriority)
        {
            for (int i = requests.Count - 1; i >= 0; i--)
                if (requests[i].type == AnimationPlayParam.SPECIAL && requests[i].priority <= maxPriority)
                    requests.RemoveAt(i);
        }

        private List<AnimationPlayParam> getRequests(int layer) => runningParams[layer].playParamList;
    }
}

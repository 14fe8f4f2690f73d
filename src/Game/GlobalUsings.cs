global using brav;
global using brav.core;
global using brav.resource;
global using brav.ui;
global using brav.utils;
global using brav.vrk.battle.core;
global using brav.vrk.battle.logic.core;
global using brav.vrk.battle.logic.map;
global using brav.vrk.common.etc;
global using game;
global using lumo.math;
global using lumo.pyxo;
global using static ProtoC;
global using Action = System.Action;
global using EventHandler = brav.core.EventHandler;
global using WebRequest = Engine.WebRequest; // the one that doesn't make the frame wait
